import type { Choice, InstanceForm, ListBoxValue, WorkflowFile, WorkflowProcess } from '@/workflow/parts';

/** Doors of the stock that are sold at a discount or scrapped. */
export const stockScrap: WorkflowProcess = {
  templateId: '48',
  title: '折价报废申请',
  list: 'salesDiscountScrapPageList',
  form: 'InvoicingDiscountAdd',
  approval: 'InvoicingDiscountApprvol',
  detail: 'InvoicingDiscountDetail',
};

/** Goods to be scrapped. A line is kept and sent whole, with whatever else its source tells of the product. */
export interface ScrapDetailRow {
  /** Of the product. */
  dataId?: string;
  quantity?: number | string;
  /** The most that can be scrapped; scanned doors have none. */
  balance?: number | string;
  price?: number | string;
  /** The cost of the line. */
  amount?: string;
  /** The scanned doors, which make up the quantity. */
  barCode?: string[];
  [column: string]: unknown;
}

/** Where the goods come from. The template names those that its users have. */
export interface ScrapDetailEvents {
  getCacheAcceptance?: string;
  getManualDetail?: string;
  /** The product of a barcode. */
  getScanProductDetail?: string;
  getSalesProduct?: string;
  getSentProduct?: string;
  /** The attributes of a product. */
  getProductDetail?: string;
}

export interface StockScrap extends InstanceForm {
  applierPhone?: string;
  wfApplyUserPhone?: string;
  applyDate?: string;
  savePlace?: Choice | string;
  applyDetail?: ListBoxValue<ScrapDetailRow>;
  handleWay?: Choice | string;
  scrapReason?: Choice | string;
  handlerLoss?: string;
  responsibleUser?: Choice | string;
  description?: string;
  handler?: Choice | string;
  handlerPhone?: string;
  handlerInCome?: string | number;
  uploadFile?: WorkflowFile[];
  customer?: Choice | string;
}
