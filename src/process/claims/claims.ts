import type { Choice, StatusEntry, WorkflowProcess } from '@/workflow/parts';
import { goodsTemplate, type Handover, type Project } from '../transfer/transfer';

/** Payments, and who claims them. */
export const claims: WorkflowProcess = {
  templateId: '61',
  title: '文件传输',
  list: 'getListNew',
  form: 'TransFileAddNew',
  approval: 'DeclareApproval',
  detail: 'TransFileDetailNew',
  transfer: 'step',
  folder: '文件传输',
};

/** A change is a claim like any other. */
export const changes = '现金变更';

export const kinds: StatusEntry[] = [
  { dictName: '现金', dictValue: 61 },
  { dictName: '商品', dictValue: goodsTemplate },
  { dictName: changes, dictValue: 61 },
];

export interface Claim extends Handover {
  wfFundNature?: Choice;
  wfFundSerialNumber?: Choice;
  wfPayer?: string;
  wfPayDate?: string;
  wfCollectionAmount?: string | number;
  wfCollectionAccount?: Choice;
  wfPaymentType?: Choice;
  wfIsInvoiceAlready?: Choice;
  wfProjectNo?: Project;
  wfProjectName?: string;
  /** Of a claim that changes another one. */
  extraOriginalBillNo?: string;
  extraIsChangeApply?: string;
  extraChangeReason?: Choice;
}
