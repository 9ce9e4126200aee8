import { backends, type Backend } from '@/base/backends';

/** The base general store takes the main token in the query. */
export const baseStore: Backend = { ...backends.platform, token: { query: 'token' } };
