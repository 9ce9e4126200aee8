import { backends, type Backend } from '@/base/backends';

/** The hall and everything behind it. */
export const invest: Backend = { ...backends.zhaoshang, wrapsBody: true };

/** Projects at a fixed price take the main token in the query, and plain bodies. */
export const lumpSum: Backend = { ...backends.platform, token: { query: 'token' } };
