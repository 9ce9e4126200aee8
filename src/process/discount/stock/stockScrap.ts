import type { Choice, ListBoxValue, WorkflowFile, WorkflowProcess } from '@/workflow/parts';
import type { ScrapApplication } from '../scrap';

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

export interface StockScrap extends ScrapApplication {
  applierPhone?: string;
  applyDate?: string;
  applyDetail?: ListBoxValue<ScrapDetailRow>;
  handleWay?: Choice | string;
  scrapReason?: Choice | string;
  handlerLoss?: string;
  description?: string;
  handler?: Choice | string;
  handlerPhone?: string;
  handlerInCome?: string | number;
  uploadFile?: WorkflowFile[];
  customer?: Choice | string;
}
