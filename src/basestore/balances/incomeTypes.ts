import type { OneKeyKind, StockTypeSelection } from '@/stock/parts';
import { businessOf } from '../acceptance/bodies';

/** What the income of a balance is booked as. */
export type IncomeType = string | { id: string | number; name: string };

/** The kind of business under which a balance leaves the stock, or is sold. */
export function balanceOf(kind: OneKeyKind, selection: StockTypeSelection): object {
  const { isInvoice: salesMethod, ...sale } = businessOf(selection);
  const { incomeExpendDetail, incomeExpendType, incomeType } = sale;
  return kind === 0 ? { incomeExpendDetail, incomeExpendType, incomeType } : { ...sale, salesMethod };
}
