import { isDataValid } from '@/base/isDataValid';
import { nav } from '@/base/nav/nav';
import { requireLogin } from '@/kit/requireLogin';
import type { CustomerPickRecord, StockTypeSelection } from '../contract';
import type { InvoicingTypeSearchParams } from './InvoicingTypeSearch';

/** Lets the user pick the customer or department that goods go to or come from, once he is logged in. */
export async function pickCounterpart(params: InvoicingTypeSearchParams) {
  if (await requireLogin()) nav.push('invoicingTypeSearch', params);
}

/** Nothing of an earlier counterpart may go out beside the name of the next one. */
export const noCounterpart = { customer_name: '', customer_id: '', customer_type: '', dept_id: '' } as const;

/** The selection with another counterpart. A shipping plan is left with the one that it was made for. */
export function withCounterpart(selection: StockTypeSelection, pick: CustomerPickRecord): StockTypeSelection {
  const { planNumber, customer_name } = selection;
  const isOther = !isDataValid(customer_name) || customer_name !== pick.customer_name;
  return {
    ...selection,
    ...(isOther && { planNumber: '' }),
    ...(isOther && isDataValid(planNumber) && { incomeExpendCustomer: '' }),
    ...noCounterpart,
    customer_tel: '',
    ...pick,
  };
}
