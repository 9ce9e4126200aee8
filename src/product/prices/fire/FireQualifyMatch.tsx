import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import type { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { FieldsPage } from '@/ui/FieldsPage';
import { FormRows } from '@/ui/form/FormRows';
import { orRetry } from '@/ui/form/orRetry';
import { RowForm } from '@/ui/form/RowForm';
import type { Row } from '@/ui/form/rows';
import { IconFont } from '@/ui/IconFont';
import { PagedListView } from '@/ui/list/PagedListView';
import { Touch } from '@/ui/press/Touch';
import { RetryBar } from '@/ui/RetryView';
import { PagedScreen } from '@/ui/screen/PagedScreen';
import { text } from '@/ui/text';
import {
  chain,
  emptyFrom,
  publicAddress,
  type Attribute,
  type FireDoor,
  type FireQualifyEntity,
  type FireQualifyReport,
} from './fireDoor';

interface FireQualifyParams {
  url: string;
  name?: string;
}

interface Start {
  data?: FireQualifyEntity[];
  urls: Urls;
}

/** Finds the inspection reports that cover a fire door. */
export class FireQualifyMatch extends PagedScreen<FireQualifyReport, FireQualifyParams> {
  override title = this.params.name || this.params.pageTitle || '资质匹配';
  protected override backend = 'stores' as const;
  protected override searchWait = '匹配中';

  protected override entry = this.loads<Start>(() => needed(this.api.get(this.params.url)));

  private readonly options = Object.fromEntries(
    chain.map(({ key }) => [key, this.loads(() => this.loadOptions(key), { later: true, forgets: true })]),
  ) as Record<Attribute, Content<string[]>>;

  private readonly form = this.uses(new RowForm<FireDoor>(emptyFrom(0), (door) => this.rowsOf(door)));
  /** The door whose options were asked for last. */
  private asked: FireDoor = this.form.values;
  /** The door whose reports the list holds. */
  private matched?: FireDoor;

  list = this.paged<{ door: FireDoor }>({
    later: true,
    size: 20,
    query: { door: this.form.values },
    load: ({ page, pagesize, door: { entity, ...attributes } }) =>
      this.api.post(
        'getFireQualilfyType',
        { ...attributes, productBase: entity?.productBaseId },
        { query: { page, rows: pagesize } },
      ),
  });

  protected override opened() {
    this.form.subscribe(this.offerNext);
  }

  private loadOptions = (key: Attribute) =>
    pending<string[]>(async () => {
      const { entity, ...attributes } = this.form.values;
      const chosen = Object.entries(attributes).filter(([, value]) => value);
      const reply = await this.api.get<Partial<Record<Attribute, string[]>> | null>('getParamVule', {
        mark: 'v2',
        productBase: entity?.productBaseId,
        ...Object.fromEntries(chosen),
      });
      return reply.ok ? success(listOf(reply.data?.[key])) : reply;
    });

  private loadNext = (key: Attribute) => this.busy.during(this.options[key].reload(), '');

  /** After each choice comes what the next one can be. */
  private offerNext = () => {
    const door = this.form.values;
    if (door === this.asked) return;
    this.asked = door;
    const next = chain.find(({ key }) => !door[key]);
    if (next) void this.loadNext(next.key);
  };

  private rowsOf(door: FireDoor): Row<FireDoor>[] {
    const entities: Row<FireDoor> = {
      kind: 'choice',
      title: '资质主体',
      hint: '请选择资质主体',
      field: 'entity',
      options: this.entry.data?.data,
      label: 'productBaseText',
      required: true,
      follows: () => emptyFrom(0),
    };
    const attributes = chain.map(({ key, title }, place) => {
      const above = chain[place - 1];
      const isOpen = above ? door[above.key] : door.entity;
      const row = {
        kind: 'choice',
        title,
        hint: `请选择${title}`,
        field: key,
        options: this.options[key].data,
        required: key !== 'menkuangType',
        locked: !isOpen && `请先选择${above?.title ?? '资质主体'}`,
        follows: () => emptyFrom(place + 1),
      } as Row<FireDoor>;
      return isOpen ? orRetry(this.options[key], row, () => this.loadNext(key)) : row;
    });
    return [entities, ...attributes];
  }

  private match = async () => {
    const { problem } = this.form;
    this.form.tells(problem);
    if (problem) return this.tell(problem);
    const door = this.form.values;
    await this.list.search({ door });
    this.matched = door;
    this.redraw();
  };

  private openReport = ({ qualifyTypeNo, url }: FireQualifyReport) =>
    url
      ? this.visit('PdfView', { fileName: qualifyTypeNo, filePath: publicAddress(url) })
      : this.tell('暂无检验报告！');

  private renderReport = (report: FireQualifyReport) => (
    <Touch style={styles.report} onPress={() => this.openReport(report)}>
      <Text style={styles.number}>{report.qualifyTypeNo}</Text>
      <IconFont name="right" size={14} color={colours.faint} />
    </Touch>
  );

  protected override renderList(): ReactNode {
    const { form, list, api, pickDate, tell } = this;
    const rows = <FormRows {...{ form, api, pickDate, tell }} />;
    const isMatched = this.matched === form.values;
    if (!isMatched || !list.page) {
      return (
        <FieldsPage>
          {rows}
          {isMatched && list.errorText ? <RetryBar text={list.errorText} onRetry={this.match} /> : null}
        </FieldsPage>
      );
    }
    return (
      <PagedListView
        list={list}
        renderRow={this.renderReport}
        renderHeader={() => (
          <>
            {rows}
            <Text style={styles.caption}>匹配结果</Text>
          </>
        )}
      />
    );
  }

  protected override renderFooter() {
    return <CusBottomButton text="资质匹配" onClick={this.match} />;
  }
}

const styles = StyleSheet.create({
  caption: { ...text.note, paddingHorizontal: 16, paddingVertical: 10 },
  report: {
    ...basestyle.item_space_between_row,
    minHeight: 48,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  number: { ...text.body, flex: 1 },
});
