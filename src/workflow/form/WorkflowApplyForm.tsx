import { isDataValid } from '@/base/isDataValid';
import type { RouteName } from '@/base/nav/routes';
import { failure, success, type Outcome } from '@/base/outcome';
import type { TokenRecord } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { fetchHttpData } from '../fetchHttpData';
import type { FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import { callWorkflow, workflowRequest } from '../protocol';
import type {
  Choice,
  FieldKey,
  FieldValues,
  InstanceForm,
  WorkflowNode,
  WorkflowTemplateField,
} from '../records';
import { ApplicationForm, type ApplyParams } from './ApplicationForm';
import type { FormData } from './formData';
import { isReadOnly, lockItem } from './items';
import type { Ending } from './WorkflowForm';

export type { ApplyParams };

declare module '@/base/storage/keys' {
  interface StorageRecords {
    ForkliftToken: TokenRecord;
  }
}

/** What a search for applicants tells of a person. */
export interface Applicant extends Choice {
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
 * The forms of processes extend it. They state their `process` and change items in `buildEvent`. With `sendsAtOnce`
 * the application is on its way at once; else it is saved, and its approval sends it.
 */
export abstract class WorkflowApplyForm<
  Form extends InstanceForm = InstanceForm,
  Params extends ApplyParams = ApplyParams,
  State = {},
> extends ApplicationForm<Form, Params, State> {
  override title = this.params.title ?? '';
  protected override get buttonText(): string {
    return this.sendsAtOnce ? '提交' : '保存';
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
    else if (this.takesPreset(key) && first) {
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
      const node = listOf(this.preCheckData?.nextNodeList).find(({ nodeName }) => nodeName === chosen);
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
  protected takeApplicant(person: Applicant = {}) {
    this.form.applyDept = person.erpDeptName || person.erpDept;
    this.form.applyUserPhone = person.phone;
  }

  protected override takePicked(value: unknown, key: string, values: FieldValues) {
    values[key] = value;
    this.redraw();
  }

  // Sending

  protected override async send() {
    const saved = await (this.isLocal ? this.saveOtherData() : this.saveData());
    return saved.ok ? saved : failure(saved.text || (this.isEdit ? '修改失败！' : '提交失败！'), saved);
  }

  /** With the id of a saved application: by it the service knows what is changed. */
  protected getPostFormData(): FormData<Form> {
    const posted = this.formDataOf(this.dropDownData) as FormData<Form>;
    if (this.isEdit) posted.formData.id = this.apply_id;
    return posted;
  }

  /** Where a save is posted. */
  protected getUrl(): string {
    const save = this.sendsAtOnce ? 'start' : 'saveForm';
    return workflowRequest(this.protocol, this.changesSaved ? 'modifyForm' : save, { data: {} }).address;
  }

  /** What is saved beside the application: its step, with who gets a copy, and where it came from. */
  protected get savedWith(): { currentNode: WorkflowNode; applicationFrom?: string } {
    const ccUserList = (this.values.next_curcc_user as WorkflowNode['ccUserList']) ?? null;
    return { currentNode: { ...this.preCheckData?.currentNode, ccUserList }, applicationFrom: 'app' };
  }

  /** Saves the application. It then goes on, or leads to its approval or back. */
  protected async saveData(): Promise<Outcome<Ending>> {
    const { templateId, apply_id: instanceId, changesSaved, sendsAtOnce } = this;
    const { formData: form, nextNode } = this.getPostFormData();
    const { savedWith } = this;
    const currentNodeId = this.rowData.currentNode?.nodeId;
    const ids = { templateId, ...(changesSaved && { instanceId }) };
    const { body } = workflowRequest(this.protocol, 'saveForm', {
      body: {
        ...ids,
        form,
        ...savedWith,
        ...(sendsAtOnce && !changesSaved && { nextNode }),
      },
      data: { ...ids, ...(changesSaved && { currentNodeId }), form },
    });
    const saved = await fetchHttpData<Saved | null>(this.getUrl(), this.tokenKey, 'post', '', body);
    if (!saved.ok) return saved;
    const isAtStart = this.isFirstNode(this.preCheckData?.currentNode);
    if (sendsAtOnce) {
      const sent = changesSaved && isAtStart ? await this.passOn(savedWith, nextNode) : saved;
      return sent.ok ? success(() => this.finish()) : sent;
    }

    if (isDataValid(saved.data?.instanceId)) {
      form.id = saved.data.instanceId;
      form.currentNodeId = saved.data.currentNodeId;
    }
    if (!changesSaved || isAtStart) return success(() => this.gotoApproval(form));
    return success(() => {
      this.tell('修改成功!');
      this.onEditSuccess();
    });
  }

  /** What was changed at the applicant's own step still waits there. */
  protected passOn(savedWith: Partial<typeof this.savedWith>, nextNode: WorkflowNode | null) {
    const { templateId, apply_id: instanceId } = this;
    const decision = { result: '同意', remark: '', ...savedWith, nextNode };
    return callWorkflow(this.protocol, 'check', { body: { templateId, instanceId, ...decision }, data: {} });
  }

  /** Sends the form of a local template to the address that the opener gave. */
  protected async saveOtherData(): Promise<Outcome<Ending>> {
    const { formData } = this.getPostFormData();
    const address = this.params.otherUrl ?? '';
    const saved = await fetchHttpData(address, 'ForkliftToken', 'post', '', { ...formData });
    return saved.ok ? success(() => this.finish(formData)) : saved;
  }

  /** Nothing is left to do. Who changed a saved form without the service hands it back. */
  private finish(changed?: Form) {
    this.tell(this.isEdit ? '修改成功!' : '提交成功！');
    this.reset();
    if (this.isEdit && changed) this.params.callback?.(changed);
    else this.params.callback?.();
    this.goBack();
  }

  /** The form that closes with the approval. */
  protected get listPageKey() {
    return this.link.key;
  }

  /** Opens the approval of what was saved, in the place of this form: coming back, it would save a second time. */
  protected async gotoApproval(form: Form, route: string = this.process.approval): Promise<void> {
    const { templateId, urls, dropDownDataMap, userInfo } = this;
    const { title, callback, apiVer } = this.params;
    callback?.();
    await this.tellDone(`${this.isEdit ? '修改' : '保存'}成功!即将跳转到下一步`, 600);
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
      listPageKey: this.listPageKey,
      nodeId: this.preCheckData?.currentNode?.nodeId ?? form.currentNodeId,
    };
    this.replace(route as RouteName, params as never);
  }

  /** A saved application was changed after its applicant had sent it. */
  protected onEditSuccess(): void {
    this.params.callback?.();
    this.goBack();
  }
}
