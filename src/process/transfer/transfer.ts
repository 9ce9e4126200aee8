import type {
  Choice,
  InstanceForm,
  ListBoxValue,
  StatusEntry,
  WorkflowFile,
  WorkflowNode,
  WorkflowProcess,
  WorkflowUser,
} from '@/workflow/parts';

/** The daily records that go to the finance department: pictures, cash, or cash with the goods that it paid for. */
export const transfer: WorkflowProcess = {
  templateId: '16',
  title: '文件传输',
  list: 'getList',
  form: 'TransFileAdd',
  approval: 'TransFileApproval',
  detail: 'TransFileDetailNew',
  transfer: 'step',
  folder: '文件传输',
};

/** The goods are no application: a service of their own has them. */
export const goodsTemplate = 18;

/** The kinds of records, with the template of each. */
export const kinds: StatusEntry[] = [
  { dictName: '图片', dictValue: 16 },
  { dictName: '现金', dictValue: 17 },
  { dictName: '商品', dictValue: goodsTemplate },
  { dictName: '现金商品', dictValue: 19 },
];

export interface Project extends Choice {
  projectName?: string;
}

export interface Payment {
  fmPayer?: string;
  fmPayDate?: string;
  fmCollectionAccount?: Choice;
  fmCollectionAmount?: string | number;
  fmCustomerName?: string;
  fmRecoverDebt?: Choice;
  fmBusinessHandler?: string;
  fmCashRemark?: string;
  lbPaymentType?: Choice;
  lbIsInvoiceAlready?: Choice;
  lbProjectNo?: Project;
  lbProjectName?: string;
}

export interface Sale extends Payment {
  fmCashCustomerName?: string;
  fmGoodsCustomerName?: string;
  fmOpenTo?: Choice;
  fmAmount?: string | number;
  fmMatchingHandle?: string;
  fmUnitPrice?: string | number;
  fmGoodsRemark?: string;
}

/** What the forms of all kinds have. */
export interface Handover extends InstanceForm {
  transType?: Choice;
  next_check_next?: WorkflowNode;
  next_check_user?: WorkflowUser;
}

export interface Transfer extends Handover {
  uploadFile?: WorkflowFile[];
  picRemark?: string;
  cashDetail?: ListBoxValue<Payment>;
  cashGoodsDetail?: ListBoxValue<Sale>;
}

const states = ['待审核', '进行中', '未通过', '已通过', '已取消'];

export const stateText = (status?: number) => states[Number(status)] ?? `未知${status ?? ''}`;
