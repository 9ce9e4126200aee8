import { backends, type Backend } from '@/base/backends';

/** Handling and fees take the main token in the path, with their values beside it. */
export const backlog: Backend = { ...backends.platform, wrapsBody: true };

/** Bidding takes it in the query, and plain bodies. */
export const bidding: Backend = { ...backends.platform, token: { query: 'token' } };
