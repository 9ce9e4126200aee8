import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import type { Pending } from '@/base/outcome';
import type { Question } from '@/kit/Actions';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { SearchBox } from '@/ui/screen/PagedScreen';
import { text } from '@/ui/text';
import { CusAddButton } from '../fields/CusAddButton';
import { loadStep } from '../form/loading';
import { serviceOf } from '../process';
import { loadTemplate, protocolOf, workflowRequest, type CallForms, type WorkflowCall } from '../protocol';
import type {
  ExtraInfo,
  FieldValues,
  InstanceForm,
  StatusEntry,
  WorkflowInstanceRow,
  WorkflowNode,
  WorkflowParams,
  WorkflowUser,
} from '../records';
import { getVlaue } from './getVlaue';
import type { IndexListParams, ListQuery, ListReply } from './params';
import { NodeLine } from './NodeLine';
import { RowActionButtons } from './RowActionButtons';
import { rowActions, type RowAction, type RowCode, type RowOperations } from './rowActions';
import { RowCard, type Card } from './RowCard';
import { plainBadgeColors } from './StatusBadge';

const yesNo = { ok: '是', cancel: '否' };

/**
 * A tab with the applications of one status. A process says what is special about its cards:
 *
 *     class FilingList extends IndexList<Filing> {
 *       protected override card({ wfArea }: Filing): Card {
 *         return { fields: [['业务区域', wfArea]] };
 *       }
 *     }
 */
export abstract class IndexList<
  Form extends InstanceForm = InstanceForm,
  Params extends IndexListParams = IndexListParams,
>
  extends ListScreen<WorkflowInstanceRow<Form>, Params>
  implements RowOperations
{
  protected override searchBox: SearchBox = { placeholder: '搜索关键字..' };
  protected override searchWait = '加载中..';
  protected readonly cancelText: string = '即将取消该数据\n是否确定操作？';
  protected listUrl = this.params.urls.workflow[this.params.process.list];

  override list = this.paged<ListQuery, ListReply>({
    size: 20,
    query: { searchKey: '', status: this.params.status },
    // A row reads what was filled in, and null stands for nothing.
    rows: ({ list }) =>
      listOf(list).map(
        ({ form, ...row }) => ({ ...row, form: form ?? undefined }) as WorkflowInstanceRow<Form>,
      ),
    load: ({ page, pagesize, ...query }) => {
      const request = this.getData(page, pagesize, query);
      void request.then((reply) => {
        if (page === 1 && reply.ok) this.params.updateTotal?.(reply.data?.count ?? 0);
      });
      return request;
    },
  });

  /** Where an application stands. */
  protected stateOf({ stateName, status }: Form): Card['status'] {
    return { text: stateName || '未知状态', colors: plainBadgeColors(status) };
  }

  /** What else its card shows, and what differs from others. */
  protected card(_form: Form, _row: WorkflowInstanceRow<Form>): Card {
    return {};
  }

  /** Stands between that and the buttons. */
  protected below({ currentNode }: WorkflowInstanceRow<Form>): ReactNode {
    return <NodeLine node={currentNode} />;
  }

  override renderRow = (row: WorkflowInstanceRow<Form>): ReactNode => {
    const form = row.form ?? ({} as Form);
    return (
      <RowCard
        status={this.stateOf(form)}
        title={getVlaue(form.applyUser)}
        aside={<Text style={text.note}>{form.billNo || '-'}</Text>}
        onPress={() => this.toDetail(row)}
        {...this.card(form, row)}
      >
        {this.below(row)}
        {this.renderOperateView(row)}
      </RowCard>
    );
  };

  /** The template of a row; a new application has none. For lists in which several stand side by side. */
  protected templateOf(_row: WorkflowInstanceRow<Form>): string {
    return this.params.templateId;
  }

  /** What was done in another tab can have brought an application here. */
  protected override shown(byTab: boolean) {
    if (byTab && this.list.page) void this.list.reloadShown();
  }

  /** One page from the service. */
  protected getData(page: number, pageSize: number, { searchKey, status }: ListQuery): Pending<ListReply> {
    const { templateId } = this.params;
    const data = { templateId, page, pageSize, status, ...(searchKey && { searchKey }) };
    return this.post(this.listUrl, this.getPostData({ data }));
  }

  protected getPostData(body: { data: object }): object {
    return body;
  }

  /** Lists and row actions carry the token in this header alone. */
  protected post<T>(address: string, body?: object) {
    return this.api.post<T>(address, body, { token: { header: 'token' } });
  }

  protected onRefresh(withOverlay?: boolean) {
    return withOverlay ? this.busy.during(this.list.reload()) : this.list.reload();
  }

  /** For a process that lets the user choose the status. */
  protected onChangeSelect({ id: status }: { id: StatusEntry['dictValue'] }) {
    void this.list.filter({ status });
  }

  toDetail(row: WorkflowInstanceRow<Form>) {
    void this.toOtherPage(this.params.process.detail, row);
  }

  toCheck(row: WorkflowInstanceRow<Form>) {
    void this.ifUnchanged(row, () => this.toOtherPage(this.params.process.approval, row));
  }

  toEdit(row: WorkflowInstanceRow<Form>) {
    void this.ifUnchanged(row, () => this.toOtherPage(this.params.process.form, row));
  }

  /** A new application that begins with the values of a finished one. */
  toAgainUp(row: WorkflowInstanceRow<Form>) {
    void this.toOtherPage(this.params.process.form, row, {}, true);
  }

  toAddPage() {
    void this.toOtherPage(this.params.process.form);
  }

  /** Opens a screen of the process with the template's fields as they are now. */
  protected toOtherPage(
    route: string,
    row: WorkflowInstanceRow<Form> = {},
    extra: ExtraInfo = {},
    isAgainUp = false,
  ) {
    const { urls, userInfo, dropDownDataMap, apiVer } = this.params;
    const templateId = this.templateOf(row);
    const apply_id = (!isAgainUp && row.form?.id) || '';
    delete dropDownDataMap[templateId];
    return this.run({
      reads: true,
      wait: '',
      send: () => loadTemplate(this.protocol, templateId, apply_id),
      failed: (text) => `获取模版信息失败：${text}`,
      then: (fields) => {
        dropDownDataMap[templateId] = fields;
        const params: WorkflowParams & Record<string, unknown> = {
          templateId,
          title: extra.title || this.params.title,
          applyType: this.params.type,
          rowData: row,
          nodeId: row.currentNode?.nodeId ?? null,
          apply_id,
          isAgainUp,
          urls,
          dropDownDataMap,
          userInfo,
          topViewDataMap: [],
          extraInfo: extra,
          apiVer,
          callback: () => void this.refreshData(),
        };
        this.openModule(route, params);
      },
    });
  }

  cancel(row: WorkflowInstanceRow<Form>) {
    void this.doPost('cancel', row, { ask: { title: '取消', text: this.cancelText, ...yesNo } });
  }

  toTakeBack(row: WorkflowInstanceRow<Form>) {
    void this.doPost('takeBack', row, {
      ask: { title: '撤回', text: '即将撤回审核结果\n是否确认撤回？', ...yesNo },
    });
  }

  doNotice(row: WorkflowInstanceRow<Form>) {
    void this.doPost('urging', row);
  }

  toTransfer(row: WorkflowInstanceRow<Form>) {
    if (this.params.process.transfer === 'step') return void this.transferAtStep(row);
    this.push('WorkflowTransfer', {
      templateId: this.templateOf(row),
      instanceId: row.form?.id,
      currentNode: row.currentNode,
      workflowUrls: this.params.urls.workflow,
      process: this.params.process,
      reBack: (user, node) => this.transfer(row, user, node ?? row.currentNode ?? {}),
    });
  }

  private transferAtStep(row: WorkflowInstanceRow<Form>) {
    const ids = {
      templateId: this.templateOf(row),
      instanceId: row.form?.id ?? '',
      nodeId: row.currentNode?.nodeId,
    };
    return this.run({
      reads: true,
      wait: '',
      send: () => loadStep(this.api, this.protocol, ids),
      then: (node) =>
        this.push('selApprover', {
          title: '转交给',
          approvers: listOf(node.checkUserList as FieldValues[] | undefined),
          label: 'username',
          reBack: (user: WorkflowUser) => this.transfer(row, user, node),
        }),
    });
  }

  protected transfer(row: WorkflowInstanceRow<Form>, user: WorkflowUser, node: WorkflowNode) {
    void this.doTransfer(row, user, node, {
      title: '转交',
      text: `当前数据的 [${node.nodeName ?? ''}] 权限\n将转交给 [${user.username ?? ''}]，确定转交吗？`,
      ok: '转交',
    });
  }

  protected doTransfer(
    row: WorkflowInstanceRow<Form>,
    user: WorkflowUser,
    node: WorkflowNode,
    ask?: Question,
  ) {
    const { ccUserList: _, ...currentNode } = node;
    const { nodeId, nodeName } = node;
    const nextNode = { nodeId, nodeName, checkUserList: [user] };
    return this.doPost('transfer', row, {
      ask,
      body: { currentNode, nextNode },
      data: { currentNodeId: nodeId, checkParamDTO: { nextNodeList: [nextNode] } },
    });
  }

  /**
   * Posts a row action, once the user has said yes to `ask`. Both protocols name the row; `body` and `data` are what
   * else each of them wants to know, mostly the step at which the row stands.
   */
  protected doPost(
    call: WorkflowCall,
    row: WorkflowInstanceRow<Form>,
    {
      ask,
      body: more = { currentNode: row.currentNode },
      data = { currentNodeId: row.currentNode?.nodeId ?? '' },
    }: Partial<CallForms> & { ask?: Question } = {},
  ) {
    const ids = { templateId: this.templateOf(row), instanceId: row.form?.id ?? '' };
    const { address, body } = workflowRequest(this.protocol, call, {
      body: { ...ids, ...more },
      data: { ...ids, ...data },
    });
    return this.run({
      ask,
      wait: '',
      send: () => this.post(address, body),
      done: '操作成功',
      failed: (text) => text || '操作失败',
      then: () => {
        // It may wait for somebody else now, or for this user again.
        if (call !== 'urging') emitEvent('workFlowTodoChange', true);
        return this.refreshData();
      },
    });
  }

  protected override get calledAs() {
    return serviceOf(this.params.process);
  }

  protected get protocol() {
    const { process, urls, apiVer } = this.params;
    return protocolOf(process, urls, apiVer);
  }

  protected getVlaue(value: unknown) {
    return getVlaue(value);
  }

  /** The buttons of a card, as far as a row allows them. With "again" also "再次提交". */
  protected get operations(): RowCode[] {
    return ['cancel', 'urging', 'edit', 'transfer', 'takeBack', 'check'];
  }

  protected getOperateList(row: WorkflowInstanceRow<Form>): RowAction[] {
    return rowActions(this, row, this.operations);
  }

  protected renderOperateView(row: WorkflowInstanceRow<Form>): ReactNode {
    const isCancelled = Number(row.form?.status) === 4;
    return <RowActionButtons actions={this.getOperateList(row)} isCancelled={isCancelled} />;
  }

  protected renderAddButton(): ReactNode {
    return <CusAddButton colors={['#FBC02D', '#FBC02D']} onClick={() => this.toAddPage()} />;
  }

  protected override listLook() {
    return { showNew: true, footerStyle: basestyle.underFloating };
  }

  protected override renderFooter(): ReactNode {
    return <View style={styles.floating}>{this.renderAddButton()}</View>;
  }
}

const styles = StyleSheet.create({ floating: { position: 'absolute', bottom: 0, alignSelf: 'center' } });
