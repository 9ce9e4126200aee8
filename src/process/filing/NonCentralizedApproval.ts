import { WorkflowApprovalForm } from '@/workflow/parts';
import { filing, type Filing } from './filing';

export class NonCentralizedApproval extends WorkflowApprovalForm<Filing> {
  protected override process = filing;
}
