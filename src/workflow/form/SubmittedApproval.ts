import type { InstanceForm } from '../records';
import { ApprovalWithHistory } from './ApprovalWithHistory';
import { filesUpTo } from './items';
import type { ApprovalParams } from './WorkflowApprovalForm';

/** An approval with its history that is submitted like a form. Only "不同意" sends the application back. */
export abstract class SubmittedApproval<
  Form extends InstanceForm = InstanceForm,
  Params extends ApprovalParams = ApprovalParams,
> extends ApprovalWithHistory<Form, Params> {
  protected override readonly buttonText = '提交';

  override isRefusal() {
    return this.result === '不同意';
  }

  protected override get itemRules() {
    const { fields, types } = super.itemRules;
    return { fields: { ...fields, nf_invoice_upload_file: filesUpTo(20) }, types };
  }
}
