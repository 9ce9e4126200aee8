import type { Choice, ListBoxValue, WorkflowProcess } from '@/workflow/parts';
import type { ScrapApplication } from '../scrap';

/** Goods that were damaged while they were shipped. */
export const shippingScrap: WorkflowProcess = {
  templateId: '34',
  title: '折价报废申请',
  list: 'discountedList',
  form: 'FahuoDiscountedScrapAdd',
  approval: 'FahuoDiscountedScrapApprvol',
  detail: 'FahuoDiscountedScrapDetail',
};

/** A line of an order, as far as it is scrapped. */
export interface OrderLine {
  lbOrderNo?: string;
  lbItemNo?: string;
  lbScrapQuantity?: string | number;
  /** How many of it are in the books. */
  lbBalance?: string | number;
  lbOrderBase?: string;
  lbCustomer?: string;
}

export interface ShippingScrap extends ScrapApplication {
  lbScrapDetail?: ListBoxValue<OrderLine>;
  wfTotalQuantity?: string | number | null;
  wfRemark?: string;
  wfScrapReason?: Choice | string;
  wfProcessingMethod?: Choice;
  wfReasonSelect?: Choice;
  wfLossBearingDept?: Choice | string;
  /** What the three who decide have said. */
  nfCheckRemark3402?: string;
  nfCheckRemark3403?: string;
  nfCheckRemark3404?: string;
  nfCheckResult3402?: string;
  nfCheckResult3403?: string;
  nfCheckResult3404?: string;
}

export const lineKeys = { quantity: 'lbScrapQuantity', balance: 'lbBalance' };

/** Those who decide, with the steps at which they do. */
export const opinions = [
  { title: '负责人处理意见', step: 3402 },
  { title: '二级部门主管处理意见', step: 3403 },
  { title: '一级部门主管处理意见', step: 3404 },
] as const;

/** What tells a line of an order from all others. */
export const lineQuery = ({ lbOrderNo, lbItemNo }: OrderLine) => ({
  lbOrderNo: String(lbOrderNo ?? ''),
  lbItemNo: String(lbItemNo ?? ''),
});
