import { listOf } from '@/kit/listOf';
import type { GroupPage, PendingAcceptGroup } from '@/stock/parts';

/** Goods that wait for acceptance together, as the server has them. */
export interface AcceptGroup {
  /** The trip that brought them. */
  invoiceNumber?: string;
  sourceDept?: string;
  sourceDeptId?: string | number;
  customerNameSource?: string;
  secondCustomer?: string;
  remark?: string;
  totalAmount?: string | number;
  uncheckedAmount?: string | number;
  loading_date?: string;
  date?: string;
  customerName?: string;
  customerId?: string | number;
  incomeExpendCustomer?: string;
  costOfSales?: string | number;
  detailUrl?: string;
  subitem?: AcceptGroup[];
}

export interface AcceptGroupPage {
  list?: AcceptGroup[];
  total?: number;
  oneClickAcceptanceUrl?: string;
  oneClickDeliveryUrl?: string;
  oneClickSalesUrl?: string;
}

/** A group under the names of the stock's lists. `own` is what the server gets back of it. */
const listed = ({ detailUrl, ...own }: AcceptGroup): PendingAcceptGroup => ({
  own,
  detail_url: detailUrl,
  invoice_number: own.invoiceNumber,
  source_dept_name: own.sourceDept,
  source_dept_id: own.sourceDeptId,
  dingdan_customer: own.customerNameSource,
  second_customer: own.secondCustomer,
  remark: own.remark,
  total_amount: own.totalAmount,
  unchecked_amount: own.uncheckedAmount,
  loading_date: own.loading_date,
  create_date: own.date,
  customer_name: own.customerName,
  customer_id: own.customerId,
  income_expend_customer: own.incomeExpendCustomer,
  cost_of_sales: own.costOfSales,
  subitem: listOf(own.subitem).map(listed),
});

export const ownOf = ({ own }: PendingAcceptGroup) => own as AcceptGroup;

export const listedPage = ({ list, total, ...urls }: AcceptGroupPage): GroupPage => ({
  list: listOf(list).map(listed),
  total,
  check_url: urls.oneClickAcceptanceUrl,
  one_click_delivery_url: urls.oneClickDeliveryUrl,
  one_click_sales_url: urls.oneClickSalesUrl,
});
