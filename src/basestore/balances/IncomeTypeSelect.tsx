import type { Ref } from 'react';
import type { Urls } from '@/base/records';
import {
  SelectType,
  type SelectionCallback,
  type StockTypeClass,
  type StockTypeSelection,
  type SubpageProps,
} from '@/stock/parts';

import { IncomeTypeSubpage } from './IncomeTypeSubpage';
import type { IncomeType } from './incomeTypes';

/** Lets the user choose the kind of business for a balance, and what its income is booked as. */
export class IncomeTypeSelect extends SelectType {
  private incomeTypes: IncomeType[] = [];

  override showType(
    list?: StockTypeClass[],
    { incomeTypeDatas, ...selected }: StockTypeSelection = {},
    urls?: Urls,
    callback?: SelectionCallback | null,
  ) {
    this.incomeTypes = (incomeTypeDatas as IncomeType[] | undefined) ?? [];
    // Vehicles and routes of an earlier choice stay behind.
    super.showType(list, selected, urls, callback);
  }

  protected override renderPage(page: SubpageProps, ref: Ref<IncomeTypeSubpage>) {
    return <IncomeTypeSubpage {...page} incomeTypes={this.incomeTypes} ref={ref} />;
  }
}
