import type { Choice, InstanceForm, ListBoxValue, OrderLine, WorkflowProcess } from '@/workflow/parts';

const doorCases: WorkflowProcess = {
  templateId: '22',
  title: '质量售后',
  list: 'afterSaleNewList',
  form: 'AfterSaleNewAdd',
  approval: 'AfterSaleNewApproval',
  detail: 'AfterSaleNewDetail',
  logsInWithoutTemplate: true,
  transfer: 'step',
};

const middleCases: WorkflowProcess = { ...doorCases, templateId: '23', list: 'afterSaleNewMiddleList' };

/** Quality cases of doors and their parts, or of intermediate products. */
export const qualityProcess = (templateId?: string | number) =>
  Number(templateId) === 23 ? middleCases : doorCases;

type Amount = string | number | null;

/** An order with what the list of cases shows of all orders together. */
export interface CaseOrder extends OrderLine {
  extraOrder?: string;
  extraProductBase?: string;
  extraProductType?: string;
  extraProductDept?: string;
}

export interface Problem {
  lbProductCategory?: Choice;
  lbKeyProducts?: Choice | null;
  lbProblemNum?: Amount;
  lbOrder?: ListBoxValue<CaseOrder>;
}

/** Who answers for a case. */
export interface Responsibility extends Choice {
  dictType?: string;
}

/** A quality case, or another application that goes by the same rules. */
export interface Case
  extends
    InstanceForm,
    Pick<CaseOrder, 'extraOrder' | 'extraProductBase' | 'extraProductType' | 'extraProductDept'> {
  applyDate?: string;
  applyTotalNum?: Amount;
  productCategory?: Choice;
  complaintCategory?: Choice;
  businessNature?: Choice;
  estimatedLosses?: Amount;
  /** How bad the loss is, as the service reckons it. */
  problemLevel?: string;
  expectedProcessing?: Choice;
  customerName?: Choice;
  problemDetail?: ListBoxValue<Problem>;

  nfAfterSalesMethod2205?: Choice;
  nfEntrustedDept2205?: Choice;
  nfResponsibility?: Responsibility;
  nfResponsibilityDetail?: Choice;
  nfEstimatedLosses2203?: Amount;
  nfProblemLevel2203?: string;
  nfActualRepairNumber?: Amount;
  nfProblemDetail?: ListBoxValue<Problem>;
}
