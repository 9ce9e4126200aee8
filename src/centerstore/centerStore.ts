import { backends, type Backend } from '@/base/backends';

/** The central store takes the main token in the query. */
export const centerStore: Backend = { ...backends.platform, token: { query: 'token' } };

/** Some of its addresses still want it in the path. */
export const tokenInPath = { token: { path: 'token' } };
