import { isDataValid } from '@/base/isDataValid';
import type { RouteName } from '@/base/nav/routes';
import { failure, inTurn, success, type Outcome } from '@/base/outcome';
import type { TokenRecord } from '@/base/records';
import { pause } from '@/kit/pause';
import { CusBottomButton } from '../fields/CusBottomButton';
import type { FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import { callWorkflow, workflowRequest } from '../protocol';
import type {
  Choice,
  FieldKey,
  FieldValues,
  InstanceForm,
  ListBoxInfo,
  PreCheckResult,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
} from '../records';
import { listOf, type FormData } from './formData';
import { isReadOnly, lockItem, missingDefaults } from './items';
import { loadCopyUsers, loadNodes } from './loading';
import { restoreForm } from './restore';
import { WorkflowForm } from './WorkflowForm';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    ForkliftToken: TokenRecord;
  }
}

type FieldMap = NonNullable<WorkflowParams['dropDownDataMap']>;

export interface ApplyParams extends WorkflowParams {
  /** Its map goes before `dropDownDataMap`. */
  item?: { dataFileds?: FieldMap };
  /** The application in `rowData` is sent once more, as a new one. */
  isAgainUp?: boolean;
  /** Takes the form of a template whose id begins with "local". */
  otherUrl?: string;
  callback?(saved?: InstanceForm): void;
}

/** What a search for applicants tells of a person. */
interface Applicant extends Choice {
  phone?: string;
  erpDept?: string;
  erpDeptName?: string;
}

interface Saved {
  instanceId?: number;
  /** Where the application waits now. */
  currentNodeId?: number;
}

/**
 * The form of an application, drawn from its template: a new one, a saved one to change, or a saved one to send again.
 *
 * The forms of processes extend it. They state their `process` and change items in `buildEvent`.
 */
export abstract class WorkflowApplyForm<
  Form extends InstanceForm = InstanceForm,
  Params extends ApplyParams = ApplyParams,
  State = {},
> extends WorkflowForm<Form, Params, State> {
  override title = this.params.title ?? '';
  protected readonly userInfo = this.params.userInfo;
  protected readonly isEdit = isDataValid(this.apply_id);
  protected readonly isAgainUp = Boolean(this.params.isAgainUp);
  protected readonly dropDownDataMap: FieldMap =
    this.params.item?.dataFileds ?? this.params.dropDownDataMap ?? {};
  /** This form's own copy of the template's fields, with the options that it loaded. */
  protected dropDownData: WorkflowTemplateField[] = [];
  protected preCheckData?: PreCheckResult;

  /** What is filled in. */
  protected form = {} as Form;
  /** Defaults are given once: what the user empties stays empty. */
  protected inited = false;

  protected override get values() {
    return this.form as FieldValues;
  }

  private get isLocal() {
    return this.templateId.startsWith('local');
  }

  /** A saved application is changed, and not sent again as a new one. */
  private get changesSaved() {
    return this.isEdit && !this.isAgainUp;
  }

  protected override begin() {
    this.reset();
    super.begin();
  }

  /** What a new form starts with. */
  protected initStateData(): { form: Form; listBoxInfo?: ListBoxInfo<Form> } {
    return { form: {} as Form };
  }

  protected reset() {
    Object.assign(this, { listBoxInfo: {}, inited: false }, this.initStateData());
    this.redraw();
  }

  protected override fillDefaults() {
    if (this.inited) return;
    for (const { key, text } of missingDefaults(this.dropDownData, this.values)) this.values[key] = text;
    this.inited = true;
  }

  protected override getContent() {
    return this.blocksOf(this.dropDownData);
  }

  // Loading

  protected override getData(): Promise<Outcome<unknown>> {
    return inTurn(
      () => this.loadFields(),
      () => this.getSelectData(),
      async () => success(await this.getRowDataState()),
    );
  }

  private async loadFields() {
    const { templateId, dropDownDataMap } = this;
    if (!dropDownDataMap[templateId] && !this.isLocal) {
      const fields = await callWorkflow<WorkflowTemplateField[]>(this.protocol, 'formFields', {
        query: { templateId, instanceId: this.apply_id || undefined },
        data: { templateId },
      });
      if (!fields.ok) {
        this.tell(`获取模版信息失败：${fields.text}`);
        return fields;
      }
      dropDownDataMap[templateId] = fields.data ?? [];
    }
    this.dropDownData = structuredClone(listOf(dropDownDataMap[templateId]));
    return success(null);
  }

  /** What the service says of the step, and the options of the fields. */
  protected async getSelectData(): Promise<Outcome<unknown>> {
    if (this.isLocal) return success(null);
    return inTurn(
      async () => (this.params.apiVer ? success(null) : this.preCheck()),
      () => this.checkFieldValue(this.dropDownData),
    );
  }

  private async preCheck() {
    const { templateId, apply_id: instanceId, rowData } = this;
    const nodeId = rowData.currentNode?.nodeId ?? -1;
    const reply = await callWorkflow<PreCheckResult | null>(this.protocol, 'preCheck', {
      query: { templateId, ...(this.changesSaved && { instanceId, nodeId }) },
      data: {},
    });
    if (!reply.ok) return reply;
    this.preCheckData = reply.data ?? {};
    const { currentNode = {}, returnNodeList, nextNodeList } = this.preCheckData;
    const atStart = this.isFirstNode(currentNode);
    const people = await inTurn(
      ...(atStart
        ? [
            () => this.checkFieldListData(returnNodeList, 'return'),
            () => this.checkFieldListData(nextNodeList, 'next'),
          ]
        : []),
      () => loadCopyUsers(this.fetchHttpData, currentNode, this.urls),
    );
    const curccUser = this.userInfo?.curccUser;
    if (atStart && curccUser && currentNode.ccUserList?.length) {
      curccUser.fieldOptionalValue = currentNode.ccUserList;
    }
    return people;
  }

  /** Completes the people of nodes. The next ones become the options of the approval step. */
  protected async checkFieldListData(nodes: WorkflowNode[] | undefined, kind: 'return' | 'next') {
    const loaded = await loadNodes(this.fetchHttpData, nodes);
    const first = nodes?.[0];
    if (!loaded.ok || !first || kind === 'return') return loaded;
    const checkNext = this.userInfo?.checkNext;
    if (checkNext) Object.assign(checkNext, { fieldOptionalValue: nodes, labelName: 'nodeName' });
    if (first.checkUserList?.length) this.offerApprovers(first);
    return loaded;
  }

  private offerApprovers({ checkUserList, checkUserExternalUrl }: WorkflowNode) {
    this.urls.wf_trans_check_user = checkUserExternalUrl;
    const checkUser = this.userInfo?.checkUser;
    if (checkUser) Object.assign(checkUser, { fieldOptionalValue: checkUserList, labelName: 'username' });
  }

  /** Puts the values of a saved application into the form. */
  protected async getRowDataState(): Promise<void> {
    if (!this.isEdit && !this.isAgainUp) return;
    const saved = (this.rowData.form ?? {}) as FieldValues;
    const { type } = this.rowData;
    this.followCustomerSource(saved.customerSource);
    const { form, listBoxInfo } = await restoreForm(saved, this.dropDownData, {
      optionsOf: (field, values) => this.getOptionsFormExternalUrl(field, values),
    });
    const kind = this.dropDownData.find(({ fieldLabel }) => fieldLabel === 'wf_type');
    if (kind && isDataValid(type)) form[kind.showColumn] = type;
    this.form = { ...form, id: saved.id } as Form;
    this.listBoxInfo = listBoxInfo as ListBoxInfo<Form>;
  }

  /** Customers come from the customer system, or from the projects. */
  private followCustomerSource(source: unknown) {
    const field = this.dropDownData.find(({ showColumn }) => showColumn === 'customerName');
    const { fromCustomer, fromProject } = this.eventsOf(field ?? {});
    const address = { 客户系统: fromCustomer, 工程项目: fromProject }[chosenText(source) ?? ''];
    // The options that came with the field may be those of the other source.
    if (field && address) Object.assign(field, { url: address, fieldOptionalValue: undefined });
  }

  // Items

  protected override buildObj(field: WorkflowTemplateField, inListBox = false): FormItem | undefined {
    const { fieldLabel, dataBlock, textTips } = field;
    const key = field.showColumn as FieldKey<Form>;
    const item = this.startObj(field, inListBox);
    item.onChangeText = (value) => this.changeValue(value, key, undefined, item);
    item.onclick = item.onSelect = (value) => this.selectSingle(value, key, item);
    this.shapeObj(item, field);
    // The title of its block says the same.
    if (fieldLabel === 'wf_place_of_shipment' && dataBlock) item.title = '';
    if (isReadOnly(field)) lockItem(item, textTips);
    return this.runRules(item, this.form, inListBox);
  }

  protected override buildEvent(item: FormItem<Form>, _form: Form, inListBox = false): void {
    const { fieldLabel = '', labelName } = item;
    const key = String(item.postLabel);
    if (key !== 'applyUser' && key !== 'wfApplyUser') return;
    const [first] = listOf<Applicant>(item.data);
    if (inListBox) item.initValue = first;
    else if (!isDataValid(this.values[key]) && first) {
      this.values[key] = item.content = first;
      item.value = chosenText(first, labelName);
      if (key === 'applyUser') this.takeApplicant(first);
    }
    const { onChange } = this.eventsOf(item);
    if (key === 'applyUser' && onChange) this.urls[fieldLabel] = onChange;
  }

  /** A text was typed. */
  protected changeValue(value: unknown, key: FieldKey<Form>, _state?: undefined, _item?: FormItem): void {
    this.values[key] = value;
    this.redraw();
  }

  /** An option was chosen. */
  protected selectSingle(value: unknown, key: FieldKey<Form>, item?: FormItem): void {
    const { values } = this;
    const name: string = key;
    if (name === 'next_check_next') {
      const chosen = chosenText(value, 'nodeName');
      const node = this.preCheckData?.nextNodeList?.find(({ nodeName }) => nodeName === chosen);
      this.offerApprovers(node ?? {});
      values.next_check_user = undefined;
    }
    if (name === 'applyUser') this.takeApplicant(value as Applicant | undefined);
    if (name === 'customerSource' && chosenText(value) !== chosenText(values.customerSource)) {
      values.customerName = undefined;
      this.followCustomerSource(value);
    }
    values[key] = value;
    this.redraw();
    item?.onBlur?.();
  }

  /** What is known of the applicant need not be typed. */
  private takeApplicant(person: Applicant = {}) {
    this.form.applyDept = person.erpDeptName || person.erpDept;
    this.form.applyUserPhone = person.phone;
  }

  protected override takePicked(value: unknown, key: string, values: FieldValues) {
    values[key] = value;
    this.redraw();
  }

  // Sending

  protected override async send() {
    if (!(await this.upload(this.content))) return failure('');
    const saved = await (this.isLocal ? this.saveOtherData() : this.saveData());
    return saved.ok ? saved : failure(saved.text || (this.isEdit ? '修改失败！' : '提交失败！'));
  }

  protected getPostFormData(): FormData<Form> {
    return this.tools.getFormData(
      this.dropDownData,
      this.values,
      this.listBoxInfo as ListBoxInfo,
    ) as FormData<Form>;
  }

  /** Where a save is posted. */
  protected getUrl(): string {
    return workflowRequest(this.protocol, this.changesSaved ? 'modifyForm' : 'saveForm', { data: {} })
      .address;
  }

  /** Saves the application, and leads on to its approval or back. */
  protected async saveData(): Promise<Outcome<unknown>> {
    const { templateId, apply_id: instanceId, changesSaved } = this;
    const { formData: form } = this.getPostFormData();
    const currentNode = {
      ...this.preCheckData?.currentNode,
      ccUserList: this.values.next_curcc_user ?? null,
    };
    const currentNodeId = this.rowData.currentNode?.nodeId;
    const { body } = workflowRequest(this.protocol, 'saveForm', {
      body: { templateId, ...(changesSaved && { instanceId }), form, currentNode, applicationFrom: 'app' },
      data: { templateId, ...(changesSaved && { instanceId, currentNodeId }), form },
    });
    const saved = await this.fetchHttpData<Saved | null>(this.getUrl(), undefined, 'post', '', body);
    if (!saved.ok) return saved;

    if (changesSaved) form.id = instanceId;
    if (isDataValid(saved.data?.instanceId)) {
      form.id = saved.data.instanceId;
      form.currentNodeId = saved.data.currentNodeId;
    }
    if (!changesSaved || this.isFirstNode(this.preCheckData?.currentNode)) await this.gotoApproval(form);
    else {
      this.busy.clear();
      this.tell('修改成功!');
      this.onEditSuccess();
    }
    return saved;
  }

  /** Sends the form of a local template to the address that the opener gave. */
  protected async saveOtherData(): Promise<Outcome<unknown>> {
    const { formData } = this.getPostFormData();
    const address = this.params.otherUrl ?? '';
    const saved = await this.fetchHttpData(address, 'ForkliftToken', 'post', '', { ...formData });
    if (!saved.ok) return saved;
    this.busy.clear();
    this.tell(this.isEdit ? '修改成功!' : '提交成功！');
    this.reset();
    if (this.isEdit) this.params.callback?.(formData);
    else this.params.callback?.();
    this.goBack();
    return saved;
  }

  /** Opens the approval of what was saved, in the place of this form: coming back, it would save a second time. */
  protected async gotoApproval(form: Form, route: string = this.process.approval): Promise<void> {
    const { templateId, urls, dropDownDataMap, userInfo } = this;
    const { title, callback, apiVer } = this.params;
    this.busy.clear();
    this.tell(`${this.isEdit ? '修改' : '保存'}成功!即将跳转到下一步`);
    callback?.();
    await pause(600);
    const params = {
      templateId,
      title,
      urls,
      dropDownDataMap,
      userInfo,
      callback,
      apiVer,
      apply_id: form.id,
      rowData: { form },
      listPageKey: this.link.key,
      nodeId: this.preCheckData?.currentNode?.nodeId ?? form.currentNodeId,
    };
    this.replace(route as RouteName, params as never);
  }

  /** A saved application was changed after its applicant had sent it. */
  protected onEditSuccess(): void {
    this.params.callback?.();
    this.goBack();
  }

  protected override renderBottomButton() {
    return <CusBottomButton text="保存" onClick={() => this.submit()} />;
  }
}
