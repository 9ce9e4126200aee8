import { Platform } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import type { RouteName } from '@/base/nav/routes';
import { failure, inTurn, success, type Outcome } from '@/base/outcome';
import { doDownload } from '@/base/tools/files';
import { getStorageToken } from '@/base/tools/tokens';
import { LocalFiles, type RemoteFile } from '@/kit/LocalFiles';
import { pause } from '@/kit/pause';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '../fields/CusBottomButton';
import { FormItemType, type FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import { callWorkflow, workflowRequest } from '../protocol';
import type {
  FieldKey,
  FieldValues,
  InstanceForm,
  ListBoxInfo,
  PreCheckResult,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
  WorkflowUser,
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

/**
 * What a user decides on an application at its present step: the fields of that step, his opinion, and who is next.
 * Without a node the fields of a step are shown and nothing is decided.
 *
 * The approvals of processes extend it. They state their `process` and change items in `buildEvent`, also those that
 * are no fields, which they know by their titles.
 */
export abstract class WorkflowApprovalForm<
  Form extends InstanceForm = InstanceForm,
  Params extends ApprovalParams = ApprovalParams,
  State = {},
>
  extends WorkflowForm<Form, Params, State>
  implements Decision
{
  protected readonly nodeId = this.params.nodeId;
  protected preCheckData: PreCheckResult = {};
  protected subformFields: WorkflowTemplateField[] = [];

  /** The values of the sub-form. */
  protected subFormFiled = {} as Form;
  result?: string;
  remark?: string;
  next_check?: WorkflowNode | WorkflowNode[];
  next_check_user?: Decision['next_check_user'];
  cc_user?: Decision['cc_user'];
  returnStep?: WorkflowNode;
  return_check_user?: Decision['return_check_user'];

  private emptied = '';

  protected override get values() {
    return this.subFormFiled as FieldValues;
  }

  private get hasNode() {
    return isDataValid(this.nodeId);
  }

  /** An empty field gets its default again, but not while the user is about to type something else. */
  protected override fillDefaults() {
    if (!this.hasNode) return;
    const { emptied } = this;
    for (const { key, text } of missingDefaults(this.subformFields, this.values)) {
      if (key !== emptied) void this.changeInput(text, key as FieldKey<Form>, this.values);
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
    if (isRefusal(this.result)) take('returnStep', returnNodeList, this.returnStep);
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
      () => loadCopyUsers(this.fetchHttpData, this.currentNode, this.urls),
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
    return loadNodes(this.fetchHttpData, nodes);
  }

  /** Where the value of a field is saved, if not under its own key. */
  protected getRowDataKey(
    _field: WorkflowTemplateField,
    _values: FieldValues,
    _source: FieldValues,
  ): string | undefined {
    return undefined;
  }

  protected async getRowDataState(source: object, fields: WorkflowTemplateField[] = []): Promise<void> {
    const { form, listBoxInfo } = await restoreForm(source as FieldValues, fields, {
      optionsOf: (field, values) => this.getOptionsFormExternalUrl(field, values),
      keyOf: (...place) => this.getRowDataKey(...place),
      keepRows: !this.hasNode,
    });
    this.subFormFiled = form as Form;
    this.listBoxInfo = listBoxInfo as ListBoxInfo<Form>;
  }

  // Items

  private readonly approvalRules: ItemRules = {
    fields: {
      ...itemRules.fields,
      nf_packing_images: filesUpTo(16, { tipsOrangeText: '所有的照片都请横拍' }),
      nf_download_template: (item) => ({
        content: '查看模板 》',
        valueColor: colours.label,
        noIcon: true,
        noWap: true,
        onPress: () => void this.download(this.packingTemplate(item)),
        rightView: () => (
          <TemplateLink onPress={() => void this.download(this.packingTemplate(item), true)} />
        ),
      }),
    },
    types: {
      ...itemRules.types,
      file: filesUpTo(16),
      billNo: ({ content }, { textTips }) => ({
        edit: false,
        disabled: true,
        placeholder: String(content || textTips || ''),
      }),
    },
  };

  protected override get itemRules() {
    return this.approvalRules;
  }

  protected override buildObj(field: WorkflowTemplateField, inListBox = false): FormItem | undefined {
    const key = field.showColumn as FieldKey<Form>;
    const item = this.startObj(field, inListBox);
    item.onChangeText = (value) => void this.changeInput(value, key, this.values, item);
    item.onclick = item.onSelect = (value) => this.selectSingle(value, key, this.values, item);
    this.runRules(item, this.values, inListBox);
    this.shapeObj(item, { ...field, notInitDefault: false });
    if (isReadOnly(field) || !this.hasNode) lockItem(item, field.textTips || '-');
    if (!this.hasNode) item.initValue = undefined;
    return item;
  }

  /** The items that are no fields pass here as well. One for an approver has the values of his node. */
  protected override buildEvent(item: FormItem<Form>, values: Form, _inListBox = false): void {
    if (transportFields.includes(String(item.postLabel))) {
      item.notRequired = chosenText((values as FieldValues).nfShippingCostBearer) !== '是';
    }
    if (item.checkMode === 'candidate') this.takeCandidates(item, values as WorkflowNode);
  }

  /** All candidates are chosen, and stay so. */
  private takeCandidates(item: FormItem<Form>, node: WorkflowNode) {
    Object.assign(item, { type: FormItemType.searchMultiSelect, doSearch: true, disabled: true });
    const everybody = () => structuredClone(listOf<WorkflowUser>(item.data));
    if (item.blockTitle === '下一步') {
      item.content = node.checkUserList ??= everybody();
      item.onSelect = (users) => {
        node.checkUserList = users as WorkflowUser[];
        this.redraw();
      };
    }
    if (item.title === '下一步审核人') item.content = this.next_check_user ??= everybody();
    if (item.title === '审核人') item.content = this.return_check_user ??= everybody();
  }

  protected override getContent(): FormItem[][] {
    if (!this.hasNode) return this.blocksOf(this.subformFields);
    const { preCheckData } = this;
    const change = (value: unknown, key: keyof Decision) => void this.changeInput(value, key);
    const refuses = isRefusal(this.result);
    const opinion = opinionItems(preCheckData, this, change);
    const approvers: FormItem[] = [];
    const way: FormItem[] = [];
    if (refuses) way.push(...returnItems(preCheckData, this, change), ...this.returnUsers(change));
    else if (this.params.apiVer) this.buildCheckObjArr(null, preCheckData.nextNodeList, approvers);
    else way.push(...nextItems(preCheckData, this, change));
    way.push(...copyItems(preCheckData, this, change));
    for (const item of [...opinion, ...way]) this.runRules(item);
    return [opinion, ...(refuses ? [] : this.blocksOf(this.subformFields)), approvers, way].filter(
      (block) => block.length,
    );
  }

  /** In the path protocol a refusal goes to everybody at its node, so there is nobody to choose. */
  private returnUsers(change: (value: unknown, key: 'return_check_user') => void) {
    const { returnStep } = this;
    if (!this.params.apiVer || !returnStep?.checkUserList?.length) return [];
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
          slot.checkUserList = [user as WorkflowUser];
          this.redraw();
        },
      });
      items.push(this.runRules(item, slot));
    });
  }

  /** A transport contract is made only where the sub-form asks for one. */
  private takesPart({ nodeName }: WorkflowNode) {
    const need = this.values.nfNeedContract3910;
    return nodeName !== '办理运输合同' || (isDataValid(need) && chosenText(need) !== '不需要');
  }

  // Changes

  /** Stores a value among `values`, those of the sub-form or of a row, or else as a part of the decision. */
  protected async changeInput(
    value: unknown,
    key: FieldKey<Form> | keyof Decision,
    values?: FieldValues,
    _item?: FormItem,
  ): Promise<void> {
    const name: string = key;
    if (name === 'nfAfterSalesMethod2205') this.values.nfEntrustedDept2205 = undefined;
    if (name === 'nfResponsibility') await this.checkResponsibility(name, value, this.subFormFiled);
    if (key === 'next_check') this.next_check_user = undefined;
    if (key === 'returnStep') this.return_check_user = undefined;
    Object.assign(values ?? this, { [key]: value });
    this.emptied = isDataValid(value) ? '' : key;
    this.redraw();
  }

  /** Runs before a new responsibility is stored. */
  protected async checkResponsibility(_key: string, _value: unknown, _values: Form): Promise<void> {}

  protected selectSingle(value: unknown, key: FieldKey<Form>, values?: FieldValues, item?: FormItem): void {
    void this.changeInput(value, key, values, item);
  }

  protected override takePicked(value: unknown, key: string, values: FieldValues) {
    void this.changeInput(value, key as FieldKey<Form>, values);
  }

  // Files

  private packingTemplate = (item: FormItem): RemoteFile => ({
    originalFilename: '装箱明细模板.xlsx',
    downloadUrl: this.eventsOf(item).onClick,
  });

  protected getFilePath(file: RemoteFile) {
    return templates.pathOf(file);
  }

  protected openFile(file: RemoteFile) {
    PluginList.openFile(this.getFilePath(file));
  }

  /**
   * Brings a file anew, as its owner may have changed it. A mere download does not open it on Android, whose users find
   * it in their folders; elsewhere they get it no other way.
   */
  protected download(file: RemoteFile, isDownload = false) {
    return this.run({
      reads: true,
      wait: isDownload ? '下载中' : '预览中',
      send: async () => {
        const token = await getStorageToken(this.tokenKey);
        return doDownload(file.downloadUrl ?? '', this.getFilePath(file), { headers: { token } });
      },
      done: (path) => `已下载到：${path}`,
      failed: (text) => `下载失败${text}`,
      then: () => (!isDownload || Platform.OS !== 'android') && this.openFile(file),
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
  protected getOtherPostData(body: FieldValues, next: unknown, _current: WorkflowNode): string {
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
      this.values,
      this.listBoxInfo as ListBoxInfo,
    );
    const ccUserList = isDataValid(this.cc_user) ? this.cc_user : null;
    const currentNode = { ...this.currentNode, ccUserList };
    const body: FieldValues = {
      result,
      remark,
      templateId,
      instanceId,
      currentNode,
      ...(refuses ? { returnNode: { ...returnStep } } : { nextNode: this.nextNode() }),
      subformData,
      applicationFrom: 'app',
    };
    const address = this.getOtherPostData(body, this.next_check, currentNode);

    const returnUsers = chosenUsers(this.return_check_user);
    const returnNode = { ...returnStep, ...(returnUsers && { checkUserList: returnUsers }) };
    const checkParamDTO = {
      ccUserList,
      result,
      remark,
      ...(refuses ? { returnNode } : { nextNodeList: body.nextNodeList ?? [] }),
      subformData,
    };
    const request = workflowRequest(this.protocol, 'check', {
      body,
      data: { templateId, instanceId, currentNodeId: nodeId, form: this.rowData.form, checkParamDTO },
    });
    const posted = await this.fetchHttpData(address, undefined, 'post', '', request.body);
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
      templateId,
      rowData,
      nodeId,
      urls,
      dropDownDataMap,
      userInfo,
      apiVer,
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
