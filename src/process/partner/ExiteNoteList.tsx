import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';
import {
  callWorkflow,
  getVlaue,
  IndexList,
  plainBadgeColors,
  RowActionButtons,
  StatusFilter,
  statusName,
  type Card,
  type Choice,
  type FieldValues,
  type IndexListParams,
  type ListQuery,
  type ListReply,
  type WorkflowInstanceRow,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { ElectronicExitNoteModal, type ExitSlipRecord } from './ElectronicExitNoteModal';
import type { ExitNote } from './exitNote';
import { layouts } from './layouts';

interface ExitNoteParams extends IndexListParams {
  /** What the service calls this list. */
  action: string;
  choosesStatus: boolean;
}

type ExitNoteRow = WorkflowInstanceRow<ExitNote>;

/** The step at which the goods pass the gate. */
const gate = 3909;

export class ExiteNoteList extends IndexList<ExitNote, ExitNoteParams> {
  protected override listUrl = withQuery(this.params.urls.workflow.workFlowHandler, {
    action: this.params.action,
    ver: this.params.apiVer,
  });
  private readonly note = createRef<ElectronicExitNoteModal>();
  /** Kept beside the rows, which must stay as the server sent them. */
  private readonly exitNote_detail = new WeakMap<ExitNoteRow, ExitSlipRecord>();
  private readonly bases = this.loads(
    () =>
      callWorkflow<WorkflowTemplateField[]>(this.protocol, 'formFields', {
        data: { templateId: this.params.templateId },
      }),
    { later: true },
  );

  private get layout() {
    return layouts[this.params.templateId];
  }

  private get choosesBase() {
    return this.params.templateId === '39';
  }

  protected override opened() {
    if (this.choosesBase) void this.loadBases();
  }

  private loadBases = async () => {
    await this.bases.reload();
    const { phase, errorText } = this.bases;
    if (phase === 'failed') this.tell(`获取基地或园区信息失败：${errorText}`);
  };

  protected override getData(page: number, pageSize: number, { searchKey, base, chosen }: ListQuery) {
    const searchKeyList = [
      ...(base ? [{ keywordList: [base], fieldList: ['wf_base'] }] : []),
      ...(searchKey ? [{ keywordList: [searchKey], fieldList: this.layout?.search ?? [] }] : []),
    ];
    const pageListDTO = { page, pageSize, searchKeyList, status: chosen };
    const data = { templateId: this.params.templateId, applicationFrom: 'app', pageListDTO };
    return this.post<ListReply>(this.listUrl, { data });
  }

  private renderBases() {
    const { base } = this.list.query;
    const options = this.bases.data?.find(({ fieldLabel }) => fieldLabel === 'wf_base')?.fieldOptionalValue;
    return (
      <MenuTriggerView
        data={options as Choice[] | undefined}
        label="text"
        currentValue={base as string | undefined}
        onPress={() => this.bases.phase === 'failed' && void this.loadBases()}
        onSelect={({ text: chosen }: Choice) => void this.list.filter({ base: chosen })}
        minHeight={0}
        style={styles.bases}
      >
        <Text style={[text.value, styles.base, !base && styles.hint]}>{String(base ?? '基地或园区')}</Text>
        <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
      </MenuTriggerView>
    );
  }

  protected override renderHeader() {
    const { choosesStatus, userInfo } = this.params;
    return (
      <View>
        {this.choosesBase && this.renderBases()}
        <StatusFilter
          list={this.list}
          statuses={userInfo?.statusArr}
          field="chosen"
          isFixed={!choosesStatus}
        />
      </View>
    );
  }

  private async toExiteNote(row: ExitNoteRow) {
    const show = () => this.note.current?.show(this.exitNote_detail.get(row) ?? {});
    if (this.exitNote_detail.has(row)) return show();
    const address = this.params.urls.workflow.electronicExitSlip;
    await this.run({
      reads: true,
      wait: '',
      send: () => this.post<ExitSlipRecord | null>(address, { data: { instanceId: row.form?.id } }),
      then: (note) => {
        if (note) this.exitNote_detail.set(row, note);
        show();
      },
    });
  }

  protected override getOperateList(row: ExitNoteRow) {
    const isLoaded = Boolean(row.form?.nfLoadingAccessories?.length);
    const actions = super
      .getOperateList(row)
      .map((action) => (action.title === '审核' && isLoaded ? { ...action, color: colours.red } : action));
    if (row.currentNode?.nodeId === gate) {
      actions.push({
        title: '电子出门条',
        icon: 'right',
        color: colours.red,
        onPress: () => void this.toExiteNote(row),
      });
    }
    return actions;
  }

  protected override renderOperateView(row: ExitNoteRow) {
    return <RowActionButtons actions={this.getOperateList(row)} />;
  }

  protected override stateOf({ status }: ExitNote) {
    return { text: statusName(this.params.userInfo?.statusArr, status), colors: plainBadgeColors(status) };
  }

  protected override card(form: ExitNote): Card {
    const values = form as FieldValues;
    const { applicant = '', fields = [] } = this.layout ?? {};
    return {
      title: getVlaue(values[applicant]),
      fields: fields.map(([title, key]) => [title, getVlaue(values[key])]),
    };
  }

  protected override renderFooter() {
    return (
      <>
        {super.renderFooter()}
        <ElectronicExitNoteModal ref={this.note} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  bases: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 40,
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 10,
    backgroundColor: colours.white,
  },
  base: { flex: 1 },
  hint: { color: colours.faint },
});
