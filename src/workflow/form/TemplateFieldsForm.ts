import { inTurn, success, type Outcome } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import type { FieldValues, InstanceForm, WorkflowTemplateField } from '../records';
import { WorkflowApprovalForm, type ApprovalParams } from './WorkflowApprovalForm';
import type { Ending } from './WorkflowForm';

/**
 * Edits a few fields of an application apart from its steps. Its list opens it with the address that takes them:
 *
 *     this.toOtherPage('PaymentNote', row, { title: '内部信息', url: this.params.urls.workflow.updateNote })
 *
 * Without such an address it is an approval like any other.
 */
export abstract class TemplateFieldsForm<
  Form extends InstanceForm = InstanceForm,
  Params extends ApprovalParams = ApprovalParams,
  State = {},
> extends WorkflowApprovalForm<Form, Params, State> {
  /** By the keys of the fields: what differs from the template. */
  protected abstract readonly edited: Record<string, Partial<WorkflowTemplateField>>;
  protected readonly doneWords: string = '操作成功';

  private get address() {
    return this.hasNode ? this.params.extraInfo?.url : undefined;
  }

  protected override getData(): Promise<Outcome<unknown>> {
    if (!this.address) return super.getData();
    this.subformFields = listOf<WorkflowTemplateField>(this.params.dropDownDataMap?.[this.templateId])
      .filter(({ showColumn }) => this.edited[showColumn])
      .map((field) => ({
        ...structuredClone(field),
        showOrHide: 0,
        onlyRead: 0,
        showContent: 1,
        ...this.edited[field.showColumn],
      }));
    return inTurn(
      () => this.checkFieldValue(this.subformFields),
      async () => success(await this.getRowDataState(this.rowData.form ?? {}, this.subformFields)),
    );
  }

  protected override getContent() {
    return this.address ? this.blocksOf(this.subformFields) : super.getContent();
  }

  /** A template without these fields leaves nothing to send. */
  protected override renderBottomButton() {
    return this.content.length > 0 && super.renderBottomButton();
  }

  /** What is posted of the fields. */
  protected getPostData(fields: FieldValues): FieldValues {
    return { instanceId: this.apply_id, ...fields };
  }

  protected override async doPost(): Promise<Outcome<Ending>> {
    if (!this.address) return super.doPost();
    const data = this.getPostData(this.posted);
    const posted = await this.api.post(this.address, { data });
    return posted.ok ? success(() => this.finish(this.doneWords)) : posted;
  }
}
