import { isIOS } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import type { RouteName } from '@/base/nav/routes';
import { failure, inTurn, success, type Outcome } from '@/base/outcome';
import { doDownload } from '@/base/tools/files';
import { getStorageToken } from '@/base/tools/tokens';
import { LocalFiles, type RemoteFile } from '@/kit/LocalFiles';
import { pause } from '@/kit/pause';
import { CusBottomButton } from '../fields/CusBottomButton';
import { FormItemType, type AddressValue, type BoxRow, type FormItem } from '../fields/FormItem';
import { callWorkflow, workflowRequest } from '../protocol';
import type {
  InstanceForm,
  PreCheckResult,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
} from '../records';
import {
  copyItems,
  isRefusal,
  nextItems,
  opinionItems,
  personItem,
  returnItems,
  type Decision,
} from './decisionItems';
import { listOf } from './formData';
import { filesUpTo, isReadOnly, itemRules, lockItem, missingDefaults, type ItemRules } from './items';
import { loadCopyUsers, loadNodes } from './loading';
import { restoreForm } from './restore';
import { TemplateLink } from './TemplateLink';
import { WorkflowForm } from './WorkflowForm';

export interface ApprovalParams extends WorkflowParams {
  /** The form from which the application was just saved. It closes with this screen. */
  listPageKey?: string;
}

/** Needed only from whom the shipping costs fall to. */
const transportFields = [
  'nfTransportCompany',
  'nfTransportMoney',
  'nfDriverName',
  'nfDriverPhone',
  'nfTransportFile',
];

const templates = new LocalFiles();

/** Where a value is kept: among those of the sub-form, or in a row of one of its list boxes. */
type Place = 'subFormFiled' | BoxRow;

/**
 * What a user decides on an application at its present step: the fields of that step, his opinion, and who is next.
 * Without a node the fields of a step are shown and nothing is decided.
 *
 * The approvals of processes extend it. They state their `process` and change items in `buildEvent`, also those that
 * are no fields, which they know by their titles.
 */
export class WorkflowApprovalForm<Params extends ApprovalParams = ApprovalParams, State = {}>
  extends WorkflowForm<Params, State>
  implements Decision
{
  protected readonly nodeId = this.params.nodeId;
  protected preCheckData: PreCheckResult = {};
  protected subformFields: WorkflowTemplateField[] = [];

  /** The values of the sub-form. */
  protected subFormFiled: Record<string, any> = {};
  result?: string;
  remark?: string;
  next_check?: WorkflowNode | WorkflowNode[];
  next_check_user?: Decision['next_check_user'];
  cc_user?: Decision['cc_user'];
  returnStep: WorkflowNode = {};
  return_check_user?: Decision['return_check_user'];

  private emptied = '';

  protected override get values() {
    return this.subFormFiled;
  }

  private get hasNode() {
    return isDataValid(this.nodeId);
  }

  /** An empty field gets its default again, but not while the user is about to type something else. */
  protected override fillDefaults() {
    if (!this.hasNode) return;
    const { emptied } = this;
    for (const { key, text } of missingDefaults(this.subformFields, this.subFormFiled)) {
      if (key !== emptied) void this.changeInput(text, key, 'subFormFiled');
    }
    this.takeOnlyWay();
  }

  /** Where there is only one way to go on, nobody has to choose it. */
  private takeOnlyWay() {
    const { resultList, nextNodeList, returnNodeList } = this.preCheckData;
    const take = (key: keyof Decision, options: unknown[] | undefined, chosen: unknown) => {
      if (options?.length === 1 && !chosen) void this.changeInput(options[0], key);
    };
    take('result', resultList, this.result);
    if (isRefusal(this.result)) take('returnStep', returnNodeList, this.returnStep.nodeId);
    else if (!this.params.apiVer) take('next_check', nextNodeList, this.next_check);
  }

  // Loading

  protected override async getData(): Promise<Outcome<unknown>> {
    if (!this.hasNode) {
      const { subformFields, subformData } = this.rowData;
      this.subformFields = structuredClone(listOf(subformFields));
      return success(await this.getRowDataState(subformData ?? {}, this.subformFields));
    }
    return inTurn(
      () => this.preCheck(),
      () => this.checkFieldListData(this.preCheckData.returnNodeList),
      () => this.checkFieldListData(this.preCheckData.nextNodeList),
      () => loadCopyUsers(this.currentNode, this.urls),
      () => this.checkFieldValue(this.subformFields),
      async () => success(await this.getRowDataState(this.rowData.form ?? {}, this.subformFields)),
    );
  }

  /** Learns from the service what can be decided. */
  protected async preCheck(): Promise<Outcome<unknown>> {
    const { templateId, apply_id: instanceId, nodeId } = this;
    const reply = await callWorkflow<PreCheckResult | null>(this.protocol, 'preCheck', {
      query: { templateId, instanceId: instanceId || 0, nodeId },
      data: { templateId, instanceId, currentNodeId: nodeId, form: this.rowData.form },
    });
    if (reply.ok) {
      this.preCheckData = reply.data ?? {};
      this.subformFields = listOf(this.currentNode.subformFields);
    }
    return reply;
  }

  protected get currentNode(): WorkflowNode {
    return this.preCheckData.currentNode ?? {};
  }

  /** Completes the people of nodes. */
  protected checkFieldListData(nodes?: WorkflowNode[]): Promise<Outcome<unknown>> {
    return loadNodes(nodes);
  }

  /** Where the value of a field is saved, if not under its own key. */
  protected getRowDataKey(
    _field: WorkflowTemplateField,
    _values: InstanceForm,
    _source: InstanceForm,
  ): string | undefined {
    return undefined;
  }

  protected async getRowDataState(source: InstanceForm, fields: WorkflowTemplateField[] = []): Promise<void> {
    const { form, listBoxInfo } = await restoreForm(source, fields, {
      optionsOf: (field, values) => this.getOptionsFormExternalUrl(field, values),
      keyOf: (...place) => this.getRowDataKey(...place),
      keepRows: !this.hasNode,
    });
    this.subFormFiled = form;
    this.listBoxInfo = listBoxInfo;
  }

  // Items

  protected override readonly itemRules: ItemRules = {
    ...itemRules,
    file: filesUpTo(16),
    nf_packing_images: filesUpTo(16, { tipsOrangeText: '所有的照片都请横拍' }),
    nf_download_template: (item) => ({
      content: '查看模板 》',
      valueColor: '#A3B5C4',
      noIcon: true,
      noWap: true,
      rightView: () => <TemplateLink onPress={() => void this.download(this.packingTemplate(item), true)} />,
    }),
    billNo: ({ content }, { textTips }) => ({
      edit: false,
      disabled: true,
      placeholder: content || textTips,
    }),
  };

  protected override buildObj(field: WorkflowTemplateField, inListBox = false): FormItem | undefined {
    const { showColumn: key } = field;
    const item = this.startObj(field, inListBox);
    item.onChangeText = (value) => void this.changeInput(value, key, 'subFormFiled', item);
    item.onclick = item.onSelect = (value) => this.selectSingle(value, key, 'subFormFiled', item);
    this.buildEvent(item, this.subFormFiled, inListBox);
    this.shapeObj(item, { ...field, notInitDefault: false });
    if (isReadOnly(field) || !this.hasNode) lockItem(item, field.textTips || '-');
    if (!this.hasNode) item.initValue = undefined;
    return item;
  }

  /** What is special about single items, also those that are no fields. Processes run the base's rules first. */
  protected buildEvent(item: FormItem, values: Record<string, any>, _inListBox = false): void {
    if (transportFields.includes(item.postLabel ?? '')) {
      item.notRequired = values.nfShippingCostBearer?.text !== '是';
    }
    if (item.checkMode === 'candidate') this.takeCandidates(item, values);
  }

  /** All candidates are chosen, and stay so. */
  private takeCandidates(item: FormItem, values: Record<string, any>) {
    Object.assign(item, { type: FormItemType.searchMultiSelect, doSearch: true, disabled: true });
    const everybody = () => structuredClone(listOf(item.data));
    if (item.blockTitle === '下一步') {
      item.content = values.checkUserList ??= everybody();
      item.onSelect = (users) => {
        values.checkUserList = users;
        this.redraw();
      };
    }
    if (item.title === '下一步审核人') item.content = this.next_check_user ??= everybody();
    if (item.title === '审核人') item.content = this.return_check_user ??= everybody();
  }

  protected override getContent(): FormItem[][] {
    if (!this.hasNode) return this.blocksOf(this.subformFields);
    const { preCheckData } = this;
    const change = (value: any, key: keyof Decision) => void this.changeInput(value, key);
    const refuses = isRefusal(this.result);
    const opinion = opinionItems(preCheckData, this, change);
    const approvers: FormItem[] = [];
    const way: FormItem[] = [];
    if (refuses) way.push(...returnItems(preCheckData, this, change), ...this.returnUsers(change));
    else if (this.params.apiVer) this.buildCheckObjArr(null, preCheckData.nextNodeList, approvers);
    else way.push(...nextItems(preCheckData, this, change));
    way.push(...copyItems(preCheckData, this, change));
    for (const item of [...opinion, ...way]) this.buildEvent(item, this.subFormFiled);
    return [opinion, ...(refuses ? [] : this.blocksOf(this.subformFields)), approvers, way].filter(
      (block) => block.length,
    );
  }

  /** In the path protocol a refusal goes to everybody at its node, so there is nobody to choose. */
  private returnUsers(change: (value: any, key: 'return_check_user') => void) {
    const { returnStep } = this;
    if (!this.params.apiVer || !returnStep.checkUserList?.length) return [];
    const onSelect = (user: unknown) => change(user, 'return_check_user');
    return [personItem('审核人', returnStep, this.return_check_user, { onSelect, notRequired: true })];
  }

  /** An approver for each of several nodes that follow at once. Each node keeps its own copy in `next_check`. */
  protected buildCheckObjArr(_: unknown, nodes: WorkflowNode[] | undefined, items: FormItem[]): void {
    const slots = ((this.next_check as WorkflowNode[] | undefined) ??= []);
    listOf<WorkflowNode>(nodes).forEach((node, index) => {
      if (!this.takesPart(node)) return;
      if (slots[index]?.nodeId !== node.nodeId)
        slots[index] = { ...structuredClone(node), checkUserList: null };
      const slot = slots[index]!;
      const item = personItem(node.nodeName ?? '', node, slot.checkUserList?.[0], {
        blockTitle: '下一步',
        placeholder: '请选择审核人',
        onSelect: (user) => {
          slot.checkUserList = [user];
          this.redraw();
        },
      });
      this.buildEvent(item, slot);
      items.push(item);
    });
  }

  /** A transport contract is made only where the sub-form asks for one. */
  private takesPart({ nodeName }: WorkflowNode) {
    const need = this.subFormFiled.nfNeedContract3910;
    return nodeName !== '办理运输合同' || (isDataValid(need) && need.text !== '不需要');
  }

  // Changes

  protected async changeInput(value: any, key: string, place?: Place, _item?: FormItem): Promise<void> {
    if (key === 'nfAfterSalesMethod2205') this.subFormFiled.nfEntrustedDept2205 = undefined;
    if (key === 'nfResponsibility') await this.checkResponsibility(key, value, this.subFormFiled);
    if (key === 'next_check') this.next_check_user = undefined;
    if (key === 'returnStep') this.return_check_user = undefined;
    Object.assign(place === 'subFormFiled' ? this.subFormFiled : (place ?? this), { [key]: value });
    this.emptied = isDataValid(value) ? '' : key;
    this.redraw();
  }

  /** Runs before a new responsibility is stored. */
  protected async checkResponsibility(_key: string, _value: any, _values: InstanceForm): Promise<void> {}

  protected selectSingle(value: any, key: string, place?: Place, item?: FormItem): void {
    void this.changeInput(value, key, place, item);
  }

  protected override onPress(
    key: string,
    fieldType: string | undefined,
    values: BoxRow,
    item: FormItem,
    extra?: any,
  ): void {
    const place = values === this.subFormFiled ? 'subFormFiled' : values;
    if (fieldType === 'date' || fieldType === 'datetime') this.selDate(values[key], key, place, fieldType);
    else if (fieldType === 'address') this.showAddrSel(values[key], key, place, extra);
    else if (fieldType === 'selectLayer') {
      this.pickers.current?.pickLayer(item, values[key], (chain) => void this.changeInput(chain, key, place));
    } else if (key === 'nfDownloadTemplate') void this.download(this.packingTemplate(item));
  }

  protected selDate(
    current: string | undefined,
    key: string,
    place: Place,
    mode: 'date' | 'datetime' = 'date',
  ): void {
    this.pickers.current?.pickDate(current, mode, (date) => void this.changeInput(date, key, place));
  }

  protected showAddrSel(current: AddressValue | undefined, key: string, place: Place, detail?: string): void {
    this.pickers.current?.pickAddress(
      current,
      detail,
      (address) => void this.changeInput(address, key, place),
    );
  }

  // Files

  private packingTemplate = ({ fieldLabel }: FormItem): RemoteFile => ({
    originalFilename: '装箱明细模板.xlsx',
    downloadUrl: this.urls[`${fieldLabel}event`]?.onClick,
  });

  protected getFilePath(file: RemoteFile) {
    return templates.pathOf(file);
  }

  protected openFile(file: RemoteFile) {
    PluginList.openFile(this.getFilePath(file));
  }

  /** Brings a file anew, as its owner may have changed it. A mere download does not open it where others can. */
  protected download(file: RemoteFile, isDownload = false) {
    return this.run({
      wait: isDownload ? '下载中' : '预览中',
      send: async () => {
        const token = await getStorageToken('WorkflowToken');
        return doDownload(file.downloadUrl ?? '', this.getFilePath(file), { headers: { token } });
      },
      done: (path) => `已下载到：${path}`,
      failed: (text) => `下载失败${text}`,
      then: () => (!isDownload || isIOS) && this.openFile(file),
    });
  }

  // Sending

  protected override submit() {
    this.emptied = '';
    this.redraw();
    super.submit();
  }

  protected override send() {
    return this.doPost();
  }

  /** Where a decision is posted. With several next nodes it leaves them in `body`. */
  protected getOtherPostData(body: Record<string, any>, next: unknown, _current: WorkflowNode): string {
    const takingPart = (_: WorkflowNode, index: number) =>
      this.takesPart(this.preCheckData.nextNodeList?.[index] ?? {});
    if (Array.isArray(next)) body.nextNodeList = next.filter(takingPart);
    return workflowRequest(this.protocol, 'check', { data: {} }).address;
  }

  /** The chosen node with its chosen approver. After a node of type 1 it is up to the service who that is. */
  private nextNode(): WorkflowNode {
    const node = Array.isArray(this.next_check) ? {} : this.next_check;
    const isOpen = this.currentNode.nodeType !== 1;
    return { ...node, ...(isOpen && { checkUserList: chosenUsers(this.next_check_user) }) };
  }

  /** Uploads and posts the decision. What was chosen stays as it is, for another try. */
  protected async doPost(): Promise<Outcome<unknown>> {
    const refuses = isRefusal(this.result);
    // The fields of a refused step are hidden, but sent.
    const blocks = refuses ? [...this.blocksOf(this.subformFields), ...this.content] : this.content;
    if (!(await this.upload(blocks))) return failure('');

    const { templateId, apply_id: instanceId, nodeId, result, remark, returnStep } = this;
    const { formData: subformData } = this.tools.getFormData(
      this.subformFields,
      this.subFormFiled,
      this.listBoxInfo,
    );
    const ccUserList = isDataValid(this.cc_user) ? this.cc_user : null;
    const currentNode = { ...this.currentNode, ccUserList };
    const body: Record<string, any> = {
      ...{ result, remark, templateId, instanceId, currentNode },
      ...(refuses ? { returnNode: { ...returnStep } } : { nextNode: this.nextNode() }),
      subformData,
      applicationFrom: 'app',
    };
    const address = this.getOtherPostData(body, this.next_check, currentNode);

    const returnUsers = chosenUsers(this.return_check_user);
    const returnNode = { ...returnStep, ...(returnUsers && { checkUserList: returnUsers }) };
    const checkParamDTO = {
      ...{ ccUserList, result, remark },
      ...(refuses ? { returnNode } : { nextNodeList: body.nextNodeList ?? [] }),
      subformData,
    };
    const request = workflowRequest(this.protocol, 'check', {
      body,
      data: { templateId, instanceId, currentNodeId: nodeId, form: this.rowData.form, checkParamDTO },
    });
    const posted = await this.fetchHttpData(address, 'WorkflowToken', 'post', '', request.body);
    if (!posted.ok) return posted;

    this.busy.clear();
    this.tell('操作成功');
    await pause(1000);
    this.params.callback?.();
    this.goBack();
    return posted;
  }

  // Drawing

  protected toDetail(route: string = this.process.detail): void {
    const { templateId, rowData, nodeId, urls } = this;
    const { dropDownDataMap, userInfo, apiVer } = this.params;
    const params = {
      ...{ templateId, rowData, nodeId, urls, dropDownDataMap, userInfo, apiVer },
      apply_id: rowData.form?.id,
      formWhere: 'approval',
      callback: () => void this.busy.during(this.loading.reload()),
    };
    this.push(route as RouteName, params as never);
  }

  protected override goBack(): void {
    const { listPageKey } = this.params;
    if (listPageKey) this.link.close(listPageKey);
    super.goBack();
  }

  protected override navBar() {
    const { listPageKey, title } = this.params;
    return {
      title: listPageKey ? '发起流程' : this.currentNode.nodeName || title || '流程审核',
      rightButtonTitle: '详情',
      onRightButtonPress: () => this.toDetail(),
    };
  }

  protected override renderBottomButton() {
    return this.hasNode && <CusBottomButton text="确认" onClick={() => this.submit()} />;
  }
}

/** One person or several, as the service takes them; null for nobody. */
const chosenUsers = (chosen: Decision['next_check_user']) => (isDataValid(chosen) ? [chosen].flat() : null);
