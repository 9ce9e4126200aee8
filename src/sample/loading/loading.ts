import type { Choice, InstanceForm, WorkflowFile, WorkflowProcess } from '@/workflow/parts';

/** Samples for the shop of a customer. */
export const loading: WorkflowProcess = {
  templateId: '10',
  title: '无忧上样',
  backend: 'loadSample',
  list: 'sampleList',
  transfer: 'step',
  form: 'LoadSampleAdd',
  approval: 'LoadSampleApproval',
  detail: 'LoadSampleDetail',
  folder: '无忧上样',
};

export interface LoadSample extends InstanceForm {
  /** It was written for somebody else. */
  isForOther?: Choice | null;
  wfBusinessOperator?: Choice;
  wfBusinessDept?: string;
  /** The department above it. */
  wfDeptSecond?: string;
  wfCustomer?: string;
  wfSigningColour?: string;
  wfProductCategory?: Choice;
  wfPatrolShop?: Choice;
  wfSigningDate?: string;
  wfAgreementImages?: WorkflowFile[];
  wfSampleImages?: WorkflowFile[];
  wfShopImages?: WorkflowFile[];
}

/** Who looks after a shop on his round signs nothing. */
export const dateTitle = ({ wfPatrolShop }: LoadSample) =>
  wfPatrolShop?.text === '是' ? '巡店日期' : '协议签订日期';
