import { backends, type Backend } from '@/base/backends';

/** What has to do with delivery notes takes token and values in the query. */
export const delivery: Backend = { ...backends.project, token: { query: 'token' } };
