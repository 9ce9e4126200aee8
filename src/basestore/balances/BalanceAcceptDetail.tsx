import { PendingAcceptDetail, type PendingAcceptDetailParams } from '@/stock/parts';
import { BalanceLines } from './BalanceLines';
import { IncomeTypeSelect } from './IncomeTypeSelect';
import type { IncomeType } from './incomeTypes';

export interface BalanceAcceptDetailParams extends PendingAcceptDetailParams {
  /** The kind of goods. */
  checkProType: number;
  incomeTypeDatas: IncomeType[];
}

/** The goods that a customer still has in the stock. */
export class BalanceAcceptDetail extends PendingAcceptDetail<BalanceAcceptDetailParams> {
  protected override readonly Chooser = IncomeTypeSelect;

  protected override chooserUrls() {
    return this.endpoints;
  }

  protected override linesOf() {
    return BalanceLines;
  }
}
