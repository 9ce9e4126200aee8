import type { Choice, InstanceForm, ListBoxValue, WorkflowFile, WorkflowProcess } from '@/workflow/parts';

/** Goods that leave a base, and what partner companies are paid: three templates with the same screens. */
export const exitNote: WorkflowProcess = {
  templateId: '39',
  title: '出门条申请',
  list: 'workFlowHandler',
  form: 'ExiteNoteAdd',
  approval: 'ExiteNoteApproval',
  detail: 'ExiteNoteDetail',
};

interface GoodsCategory extends Choice {
  wfReceivingDept?: string;
}

export interface PaymentMethod extends Choice {
  remark?: string;
}

export interface ExitNote extends InstanceForm {
  wfBase?: Choice;
  wfGoodsCategory?: GoodsCategory;
  wfReceivingDept?: string;
  wfLpLoadingType?: Choice;
  lbGoodsDetails?: ListBoxValue<{ lbLbGoodsName?: string; lbLbGoodsQuality?: string }>;
  nfLoadingAccessories?: WorkflowFile[];

  wfApplyUser?: Choice;
  wfReceiveWay?: Choice;
  wfOpeningBank?: string;
  wfReceiveImages?: WorkflowFile[];
  wfAccountNumber?: string;
  lbExpenses?: ListBoxValue<{ lbAmount?: string; lbAccountNumber?: string; lbPaymentMethod?: PaymentMethod }>;
  wfExpenseTotalMoney?: string;
  wfExpenseTotalMoneyCn?: string;
}
