import type {
  Choice,
  FieldValues,
  InstanceForm,
  ListBoxValue,
  WorkflowFile,
  WorkflowProcess,
} from '@/workflow/parts';

/** Goods that were stored for a while and go back to a warehouse. */
export const goodsReturn: WorkflowProcess = {
  templateId: '38',
  title: '暂存商品退回',
  list: 'tempGoodsReturnList',
  form: 'TakeBackGoodsAddWorkflow',
  approval: 'TakeBackGoodsApprvol',
  detail: 'TakeBackGoodsDetail',
};

export interface GoodsReturn extends InstanceForm {
  statusName?: string;
  wfApplyUserName?: Choice | string;
  wfApplyUserPhone?: string;
  wfReturnDate?: string;
  wfFirstLevelDept?: Choice | string;
  wfSecondLevelDept?: Choice | string;
  wfOffice?: Choice | string;
  wfReturnWarehouse?: Choice;
  wfReturnMethod?: Choice;
  lbReturnDetails?: ListBoxValue<FieldValues>;
  wfReturnDetailsFile?: WorkflowFile[];
}

/** How the user tells what goes back: line by line, or in a table of his own. */
const isTyped = ({ wfReturnMethod }: GoodsReturn) => wfReturnMethod?.text === '明细输入';
export const isImported = ({ wfReturnMethod }: GoodsReturn) => wfReturnMethod?.text === '表格导入';

/** The goods of the chosen way; what is stored of the other one doesn't count. */
export const linesOf = (form: GoodsReturn) => (isTyped(form) && form.lbReturnDetails?.data) || [];
export const filesOf = (form: GoodsReturn) => (isImported(form) && form.wfReturnDetailsFile) || [];
