import type { Choice, InstanceForm, WorkflowProcess } from '@/workflow/parts';

/** What a dealer gets for repairing doors himself. */
export const subsidyProcess: WorkflowProcess = {
  templateId: '32',
  title: '销售补贴',
  list: 'salesSubsidiesList',
  form: 'SalesSubsidiesAdd',
  approval: 'SalesSubsidiesApproval',
  detail: 'SalesSubsidiesDetail',
  transfer: 'step',
};

export interface Subsidy extends InstanceForm {
  applyUserDept?: string;
  applyDate?: string;
  productType?: string;
  orderBase?: string;
  subsidyMethods?: Choice;
}
