import { backends, type Backend } from '@/base/backends';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { enterBackend } from '@/kit/enterBackend';

// How the calls of this module carry their token. The newer screens of customers say `backend = 'customer'`.

/** The older screens of customers; their POST calls say `tokenInBody`. */
export const orderInQuery: Backend = { ...backends.order, token: { query: 'token' } };

/** Of the newer screens' calls, those that want the token in the address as well. */
export const tokenTwice = { token: { ...backends.customer.token, query: 'token' } };

/** Visits, and the older balance of a customer: the login's own token. */
export const loginInQuery: Backend = { ...backends.platform, token: { query: 'token' } };

/** The library of risks hands out a token of its own, which its calls have among their values. */
export const tokenAmongValues = { token: 'none' } as const;

/**
 * The way into the customers, the same for both of their lists. The endpoint table that is handed on from there has the
 * address of the token, too: the reports need it for the orders that they open.
 */
export const enterCustomers = ({ tokenurl = '', queryurl = '' }: Urls = {}) =>
  pending(async () => {
    const entered = await enterBackend('customer', {
      tokenUrl: tokenurl,
      table: () => queryurl,
      tableBy: 'headers',
    });
    return entered.ok ? success({ ...entered.data, urls: { ...entered.data.urls, tokenurl } }) : entered;
  });
