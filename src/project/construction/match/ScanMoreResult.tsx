import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { Choice } from '@/kit/Choice';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowList } from '@/ui/list/RowList';
import { LoadingViews } from '@/ui/LoadingViews';
import { RowButton } from '@/ui/press/RowButton';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { BuildingParams, ProcessRecord, Progress } from '../building/building';
import { placeOf, sendProgress } from '../building/sendProgress';
import { firstSteps, stillOpen } from '../codes/ProcessTicks';
import type { MatchFailure } from './MatchFailList';
import { MatchedGroupCard } from './MatchedGroupCard';

/** Doors of one kind that are equally far. */
export interface MatchedGroup {
  barcodes: string[];
  process?: Progress | null;
}

interface MatchedCategory {
  productXh?: string;
  template_name?: string;
  doortypeid?: string | number;
  product?: MatchedGroup[] | null;
}

interface Matches {
  list?: MatchedCategory[] | null;
  oknum?: number;
  error?: MatchFailure[] | null;
}

export interface ScanMoreResultParams extends BuildingParams {
  codeArray: string[];
  /** The progress of these doors was sent, or could not be. */
  submitted?(codes: string[], isSent: boolean): void;
}

/** What the server knows of a step beside its name, and does not want back. */
const sentStep = ({ template_name, value, isSel, productXh, fix_mode, ...step }: ProcessRecord) => step;

/** How far the doors are that were collected, and what has been done at them since. */
export class ScanMoreResult extends Screen<ScanMoreResultParams, { ticked: Record<string, string[]> }> {
  override title = '施工进度扫码（批量）';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.floor.building;
  /** The steps that are ticked, by the first door of a group. */
  override state = { ticked: {} as Record<string, string[]> };
  private isSent = '';
  private readonly codes = this.uses(new Choice<string>((code) => code));

  private readonly matches = this.loads<Matches | null>(
    () =>
      this.api.post(
        'searchCodeTwo',
        { data: { barcodes: this.params.codeArray } },
        { path: placeOf(this.params) },
      ),
    { isEmpty: () => false },
  );

  private tick = ({ barcodes: [first = ''], process }: MatchedGroup, count: number) => {
    this.setState(({ ticked }) => ({ ticked: { ...ticked, [first]: firstSteps(process, count) } }));
  };

  private tickedOf({ barcodes: [first = ''], process }: MatchedGroup) {
    return stillOpen(process, this.state.ticked[first]);
  }

  private submit = (category: MatchedCategory, group: MatchedGroup) => {
    const barcodes = this.codes.rows.filter((code) => group.barcodes.includes(code));
    const done = this.tickedOf(group);
    const { doortypeid, productXh } = category;
    return this.run({
      wait: '提交中',
      send: () =>
        sendProgress(this.api, this.params, { barcodes, productXh, doortypeid }, done.map(sentStep)),
      done: '提交成功',
      then: () => {
        for (const code of barcodes) this.codes.set(code, false);
        this.tick(group, 0);
        this.params.submitted?.(barcodes, true);
        this.isSent = '进度已提交';
        this.reload();
      },
      otherwise: (code) => {
        this.params.submitted?.(barcodes, false);
        if (code === undefined) return;
        // Somebody else may have entered a step meanwhile.
        this.isSent = '进度未提交';
        this.reload();
      },
      unanswered: async () => {
        this.isSent = '进度可能已提交';
        await this.busy.during(this.matches.reload(), '加载中');
        if (!this.matches.errorText) this.setDoubt(false);
      },
    });
  };

  private reload = () => void this.busy.during(this.matches.reload(), '加载中');

  private renderSummary({ oknum, error }: Matches) {
    const failData = listOf(error);
    const floor = this.params.floor.building;
    return (
      <View style={[basestyle.item_space_between_row, styles.summary]}>
        <Text style={text.value}>
          匹配成功：{oknum || 0} 条 / 匹配失败：{failData.length} 条
        </Text>
        {failData.length > 0 && (
          <RowButton text="详情 >>" onPress={() => this.push('matchFailList', { failData, floor })} />
        )}
      </View>
    );
  }

  protected override renderContent() {
    return this.renderLoadable(this.matches, () => {
      const matches = this.matches.data ?? {};
      const { errorText } = this.matches;
      // What was sent still stands there as open, and would be sent again.
      if (errorText) {
        return (
          <>
            {this.renderSummary(matches)}
            <RetryView text={`${this.isSent}，匹配结果未能刷新：${errorText}`} onRetry={this.reload} />
          </>
        );
      }
      const groups = listOf(matches.list).flatMap((category) =>
        listOf(category.product)
          .filter(({ barcodes }) => listOf(barcodes).length)
          .map((group, index) => ({ category, group, isFirst: index === 0 })),
      );
      const maySubmit = isDataValid(this.params.urls.submitUrl);
      return (
        <>
          {this.renderSummary(matches)}
          {groups.length ? (
            <RowList
              rows={groups}
              keyExtractor={({ group }) => group.barcodes[0]!}
              drawRow={({ category, group, isFirst }) => (
                <>
                  {isFirst && (
                    <View style={[basestyle.item_space_between_row, styles.category]}>
                      <Text style={text.heading}>{category.productXh}</Text>
                      <Text style={text.label}>{category.template_name}</Text>
                    </View>
                  )}
                  <MatchedGroupCard
                    group={group}
                    codes={this.codes}
                    ticked={this.tickedOf(group).length}
                    onTick={(count) => this.tick(group, count)}
                    onSubmit={maySubmit ? () => this.submit(category, group) : undefined}
                  />
                </>
              )}
            />
          ) : (
            LoadingViews.noDataContent('没有匹配成功的条码')
          )}
        </>
      );
    });
  }
}

const styles = StyleSheet.create({
  summary: { padding: 12, backgroundColor: colours.white },
  category: { gap: 10, padding: 10 },
});
