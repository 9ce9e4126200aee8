import { backends, type Backend } from '@/base/backends';

/** Shipping belongs to the order system, and wants its token in the query. */
export const shipping: Backend = { ...backends.order, token: { query: 'token' } };
