import { underlineToHump } from '@/base/tools/keyCase';
import type { StockTypeSelection } from '@/stock/parts';

/** A kind of business as the servers of the base general store call its fields. */
export function businessOf(selection: StockTypeSelection): Record<string, unknown> {
  const { typeName, classId: _, classType: _class, ...business } = underlineToHump(selection);
  return { ...business, incomeExpendType: typeName };
}

/** The kind of business under which goods leave the stock again. */
export function deliveryOf(selection: StockTypeSelection): Record<string, unknown> {
  const business = businessOf(selection);
  const { customerName: incomeExpendDetail, deptId: incomeExpendDetailId } = business;
  return { ...business, incomeExpendDetail, incomeExpendDetailId };
}
