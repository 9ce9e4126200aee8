import { postImage } from '@/base/files/fileService';
import { listOf } from '@/kit/listOf';
import type { FormItem } from '../fields/FormItem';
import type { InstanceForm, WorkflowFile, WorkflowTemplateField } from '../records';
import { ApprovalWithHistory } from './ApprovalWithHistory';
import { filesUpTo } from './items';
import type { ApprovalParams } from './WorkflowApprovalForm';

const invoiceField = 'nf_invoice_upload_file';

const isInvoice = ({ fieldLabel }: Pick<FormItem, 'fieldLabel'>) => fieldLabel === invoiceField;

/** The service reads an invoice from the address that its upload gave. */
const postInvoice = ((url, file) => postImage(url, file, { keepsUrl: true })) as typeof postImage;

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
    return { fields: { ...fields, [invoiceField]: filesUpTo(20) }, types };
  }

  protected override get namesApprover() {
    return true;
  }

  protected override async upload(blocks: FormItem[][]) {
    const { tools, values, protocol } = this;
    const invoices = blocks.flat().filter(isInvoice);
    const isUploaded = await { ...tools, postImage: postInvoice }.checkPhoto(
      [invoices],
      values,
      protocol.urls.upload,
    );
    const others = blocks.map((block) => block.filter((item) => !isInvoice(item)));
    return (await super.upload(others)) && isUploaded;
  }

  protected override formDataOf(fields: WorkflowTemplateField[]) {
    const posted = super.formDataOf(fields);
    for (const { showColumn } of fields.filter(isInvoice)) {
      posted.formData[showColumn] = listOf<WorkflowFile>(this.values[showColumn]).map(
        ({ downloadUrl, originalFilename, fileId, fileSize }) => ({
          downloadUrl,
          originalFilename,
          fileId,
          fileSize,
        }),
      );
    }
    return posted;
  }

  protected override getOtherPostData(
    ...[body, ...step]: Parameters<ApprovalWithHistory['getOtherPostData']>
  ) {
    delete body.applicationFrom;
    return super.getOtherPostData(body, ...step);
  }
}
