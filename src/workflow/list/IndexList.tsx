import { createRef, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { RouteName } from '@/base/nav/routes';
import type { Pending } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { PromptModal } from '@/ui/PromptModal';
import { RowSearchBox } from '@/ui/rows/RowSearchBox';
import { ListScreen } from '@/ui/screen/ListScreen';
import { CusAddButton } from '../fields/CusAddButton';
import { callWorkflow, workflowRequest, type CallForms, type WorkflowCall } from '../protocol';
import type {
  InstanceForm,
  OperateCode,
  StatusEntry,
  WorkflowInstanceRow,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
  WorkflowUser,
} from '../records';
import { DeclareCard } from './DeclareCard';
import { getVlaue } from './getVlaue';
import { GoodsStrip } from './GoodsStrip';
import type { IndexListParams, ListQuery, ListReply } from './params';
import { RowActionButtons } from './RowActionButtons';
import { rowActions, type RowOperations } from './rowActions';

/**
 * A tab with the applications of one status. A process states its `listUrl` and its `renderRow`, and overrides
 * whatever else is special about its list.
 */
export class IndexList<Params extends IndexListParams = IndexListParams>
  extends ListScreen<WorkflowInstanceRow, Params>
  implements RowOperations
{
  protected override backend = 'workflow' as const;
  protected listUrl = this.params.urls.workflow.customhouseList;
  protected searchViewStyle?: StyleProp<ViewStyle>;
  protected readonly popup = createRef<PromptModal>();

  override list = this.paged<ListQuery, ListReply>({
    size: 20,
    query: { searchKey: '', status: this.params.status },
    load: ({ page, pagesize, ...query }) => {
      const request = this.getData(page, pagesize, query);
      void request.then((reply) => {
        if (page === 1 && reply.ok) this.params.updateTotal?.(reply.data.count ?? 0);
      });
      return request;
    },
  });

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

  protected setSearch(searchKey: string) {
    return this.busy.during(this.list.search({ searchKey }));
  }

  /** For a process that lets the user choose the status. */
  protected onChangeSelect({ id: status }: { id: StatusEntry['dictValue'] }) {
    if (status !== this.list.query.status) void this.busy.during(this.list.search({ status }));
  }

  toDetail(row: WorkflowInstanceRow) {
    void this.toOtherPage(this.params.process.detail, row);
  }

  toCheck(row: WorkflowInstanceRow) {
    void this.toOtherPage(this.params.process.approval, row);
  }

  toEdit(row: WorkflowInstanceRow) {
    void this.toOtherPage(this.params.process.form, row);
  }

  toAddPage() {
    void this.toOtherPage(this.params.process.form);
  }

  /** Opens a screen of the process with the template's fields as they are now. */
  protected toOtherPage(route: string, row: WorkflowInstanceRow = {}, extra: { title?: string } = {}) {
    const { templateId, urls, userInfo, dropDownDataMap, apiVer } = this.params;
    const apply_id = row.form?.id ?? '';
    const query = { templateId, instanceId: apply_id || undefined };
    delete dropDownDataMap[templateId];
    return this.run({
      wait: '',
      send: () => callWorkflow(this.protocol, 'formFields', { query, data: { templateId } }),
      failed: (text) => `获取模版信息失败：${text}`,
      then: (fields: WorkflowTemplateField[] | null) => {
        dropDownDataMap[templateId] = fields ?? [];
        const params: WorkflowParams & Record<string, unknown> = {
          templateId,
          title: extra.title || this.params.title,
          applyType: this.params.type,
          rowData: row,
          nodeId: row.currentNode?.nodeId ?? null,
          apply_id,
          urls,
          dropDownDataMap,
          userInfo,
          topViewDataMap: [],
          extraInfo: extra,
          apiVer,
          callback: () => void this.refreshData(),
        };
        this.push(route as RouteName, params as never);
      },
    });
  }

  cancel(row: WorkflowInstanceRow) {
    this.confirm('取消', '即将取消该数据\n是否确定操作？', ['否', '是'], () => this.doPost('cancel', row));
  }

  toTakeBack(row: WorkflowInstanceRow) {
    const question = '即将撤回审核结果\n是否确认撤回？';
    this.confirm('撤回', question, ['否', '是'], () => this.doPost('takeBack', row));
  }

  doNotice(row: WorkflowInstanceRow) {
    void this.doPost('urging', row);
  }

  toTransfer(row: WorkflowInstanceRow) {
    this.push('WorkflowTransfer', {
      templateId: this.params.templateId,
      instanceId: row.form?.id,
      currentNode: row.currentNode,
      workflowUrls: this.params.urls.workflow,
      reBack: (user, node) => this.transfer(row, user, node ?? row.currentNode ?? {}),
    });
  }

  protected transfer(row: WorkflowInstanceRow, user: WorkflowUser, node: WorkflowNode) {
    const question = `当前数据的 [${node.nodeName}] 权限\n将转交给 [${user.username}]，确定转交吗？`;
    this.confirm('转交', question, ['取消', '转交'], () => this.doTransfer(row, user, node));
  }

  protected doTransfer(row: WorkflowInstanceRow, user: WorkflowUser, node: WorkflowNode) {
    const { ccUserList: _, ...currentNode } = node;
    const { nodeId, nodeName } = node;
    const nextNode = { nodeId, nodeName, checkUserList: [user] };
    return this.doPost('transfer', row, {
      body: { currentNode, nextNode },
      data: { currentNodeId: nodeId, checkParamDTO: { nextNodeList: [nextNode] } },
    });
  }

  /** Posts a row action. Both protocols name the row; `more` is what else each of them wants to know. */
  protected doPost(
    call: WorkflowCall,
    row: WorkflowInstanceRow,
    more: CallForms = {
      body: { currentNode: row.currentNode },
      data: { currentNodeId: row.currentNode?.nodeId ?? '' },
    },
  ) {
    const ids = { templateId: this.params.templateId, instanceId: row.form?.id ?? '' };
    const { address, body } = workflowRequest(this.protocol, call, {
      body: { ...ids, ...more.body },
      data: { ...ids, ...more.data },
    });
    return this.run({
      wait: '',
      send: () => this.post(address, body),
      done: '操作成功',
      failed: (text) => text || '操作失败',
      then: this.refreshData,
    });
  }

  protected get protocol() {
    return { urls: this.params.urls.workflow, apiVer: this.params.apiVer };
  }

  private confirm(title: string, content: string, [no, yes]: [string, string], act: () => void) {
    this.popup.current?.show({
      title,
      content,
      btns: [
        { text: no, bgstyle: styles.no },
        { text: yes, style: styles.yes, callback: act },
      ],
    });
  }

  protected getVlaue(value: unknown) {
    return getVlaue(value);
  }

  protected renderOperateView(
    row: WorkflowInstanceRow,
    form: InstanceForm,
    _operateList: OperateCode[],
  ): ReactNode {
    const actions = rowActions(this, row, ['cancel', 'urging', 'edit', 'transfer', 'takeBack', 'check']);
    return <RowActionButtons actions={actions} isCancelled={Number(form.status) === 4} />;
  }

  protected renderGoodsInfo(row: WorkflowInstanceRow): ReactNode {
    return <GoodsStrip goods={row.form?.lbGoodsList?.data ?? []} onPress={() => this.toDetail(row)} />;
  }

  override renderRow = (row: WorkflowInstanceRow, _index: number): ReactNode => {
    const { form = {}, operateList = [] } = row;
    return (
      <DeclareCard form={form} onPress={() => this.toDetail(row)}>
        {this.renderGoodsInfo(row)}
        {this.renderOperateView(row, form, operateList)}
      </DeclareCard>
    );
  };

  protected renderAddButton(): ReactNode {
    return <CusAddButton colors={['#FBC02D', '#FBC02D']} onClick={() => this.toAddPage()} />;
  }

  protected override renderHeader(): ReactNode {
    return (
      <RowSearchBox
        placeholder="搜索关键字.."
        doSearch={({ key }) => void this.setSearch(key)}
        style={[basestyle.pageSearch, this.searchViewStyle]}
      />
    );
  }

  protected override listLook() {
    return { showNew: true };
  }

  protected override renderFooter(): ReactNode {
    return (
      <>
        {this.renderAddButton()}
        <PromptModal ref={this.popup} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  no: { backgroundColor: '#F4F6F9' },
  yes: { color: '#fff' },
});
