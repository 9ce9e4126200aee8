import { nav } from '@/base/nav/nav';
import { requireLogin } from '@/kit/requireLogin';
import type { InvoicingTypeSearchParams } from './InvoicingTypeSearch';

/** Lets the user pick the customer or department that goods go to or come from, once he is logged in. */
export async function pickCounterpart(params: InvoicingTypeSearchParams) {
  if (await requireLogin()) nav.push('invoicingTypeSearch', params);
}
