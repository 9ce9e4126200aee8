import { SubmittedApproval, type WorkflowNode, type WorkflowTemplateField } from '@/workflow/parts';
import { askDictionary } from './askDictionary';
import { transfer, type Transfer } from './transfer';

export class TransFileApproval extends SubmittedApproval<Transfer> {
  protected override process = transfer;

  protected override isFirstNode(node?: WorkflowNode | null) {
    return Number(node?.nodeId) % 10 === 1;
  }

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    return askDictionary(this.templateId, field);
  }

  protected override toDetail() {
    super.toDetail('TransFileDetail');
  }
}
