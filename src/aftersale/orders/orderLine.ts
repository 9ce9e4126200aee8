import { Format } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { parseDate } from '@/base/tools/parseDate';
import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';

/** A work order of the factory, with the attributes of its doors. */
export interface WorkOrderEntry {
  number?: string;
  amount?: number | string;
  /** The department that makes it. */
  oebGysName?: string | null;
  outstoreDate?: string;
  [field: string]: unknown;
}

/** A line of an order that a case is about. */
export interface AfterSaleOrderLine {
  /** Tells it from all others. */
  orderNum: string;
  customer?: string;
  order_count?: number | string;
  order_area?: string;
  order_dept?: string;
  manager?: string;
  order_date?: string;
  outstoreDate?: string;
  gdh_detail?: WorkOrderEntry[] | null;
}

/** Another customer leaves the orders of the former one behind. */
export const afterCustomer = (
  lines: AfterSaleOrderLine[],
  former?: { customerName: string },
  customer?: { customerName: string },
) => (former?.customerName ? lines.filter((line) => line.customer === customer?.customerName) : lines);

/** How many doors were ordered. */
export const getOrderNumTotal = (lines?: AfterSaleOrderLine[] | null) =>
  listOf(lines).reduce((total, { order_count }) => total + wholeNumber(order_count), 0);

/** How many of them each department made: "一车间 12; 二车间 3". */
export function getOrderNumTotalBase(lines?: AfterSaleOrderLine[] | null) {
  const totals = new Map<string, number>();
  for (const { oebGysName, amount } of listOf(lines).flatMap(({ gdh_detail }) => listOf(gdh_detail))) {
    const department = oebGysName ?? '';
    totals.set(department, (totals.get(department) ?? 0) + wholeNumber(amount));
  }
  return [...totals].map(([department, total]) => `${department} ${total}`).join('; ');
}

/** A line that has no shipping date left with the last of its work orders. Made when lines arrive. */
export function withShippingDate(line: AfterSaleOrderLine): AfterSaleOrderLine {
  if (isDataValid(line.outstoreDate) || !Array.isArray(line.gdh_detail)) return line;
  const dates = line.gdh_detail.flatMap(({ outstoreDate }) =>
    isDataValid(outstoreDate) ? parseDate(outstoreDate) : [],
  );
  // Where one can't be read, nobody knows whether it is the last.
  if (!dates.length || dates.includes(undefined)) return line;
  return { ...line, outstoreDate: Format(new Date(Math.max(...dates.map(Number))), 'yyyy-MM-dd') };
}
