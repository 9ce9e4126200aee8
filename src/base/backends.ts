import type { StorageKey } from './storage/keys';

/** Where a token travels in a request, and under which name; some calls want it in several places. */
export interface TokenPlace {
  path?: string;
  query?: string;
  body?: string;
  header?: string | readonly string[];
  /** What the headers have beside it. */
  also?: Record<string, string>;
}

/** A stored token, and how its calls go out. */
export interface Backend {
  /** The storage key of its token. */
  key: StorageKey;
  /** Kept as the whole reply, or as the reply's `newToken` alone. */
  kept: 'record' | 'text';
  /** Where its calls usually carry the token; a call can say otherwise. */
  token: TokenPlace | 'none';
  /** Its token says when it ends. The others are fetched again whenever their entry screen opens. */
  expires?: true;
  /** Its POST calls wrap the body as `{ data }`. */
  wrapsBody?: true;
}

const inQuery = { query: 'token' };
const inPath = { path: 'token' };

/**
 * The maker's backends beside the platform service itself. Each has a token of its own, which its entry screen
 * fetches with the main token. A module whose calls carry it in another way says so in its own folder:
 *
 *     export const shipping: Backend = { ...backends.order, token: { query: 'token' } };
 */
export const backends = {
  platform: { key: 'token', kept: 'text', token: inPath },
  /** The central store and the base general store: the platform's token, but in the query. */
  stores: { key: 'token', kept: 'text', token: inQuery },
  order: { key: 'orderSysToken', kept: 'record', token: inPath, expires: true },
  /** The order system's accounts and customers, with its token. */
  customer: {
    key: 'orderSysToken',
    kept: 'record',
    token: { header: 'access_token', also: { mark: 'app' } },
    expires: true,
  },
  project: { key: 'projectSysToken', kept: 'record', token: inPath, expires: true },
  sale: { key: 'saleToken', kept: 'record', token: { header: 'Access-Token' } },
  afterSale: { key: 'afterSaleToken', kept: 'record', token: inQuery },
  afterSaleDoorMiddle: { key: 'afterSaleDoorMiddleToken', kept: 'record', token: inQuery },
  achievement: { key: 'achievementToken', kept: 'record', token: { header: 'Access-Token' } },
  zhaoshang: { key: 'zhaoshangToken', kept: 'text', token: inQuery },
  microLeaflet: { key: 'microLeafletToken', kept: 'text', token: inQuery },
  notice: { key: 'noticeToken', kept: 'record', token: inPath },
  yp: { key: 'ypToken', kept: 'record', token: inPath },
  kc: { key: 'kcToken', kept: 'record', token: { path: 'accessToken' } },
  fundMng: { key: 'fundMngToken', kept: 'record', token: inQuery },
  taxBusiness: { key: 'taxBusinessToken', kept: 'record', token: inQuery },
  loadSample: { key: 'loadSampleToken', kept: 'record', token: inQuery },
  workflow: {
    key: 'WorkflowToken',
    kept: 'record',
    token: { query: 'token', header: ['workflow-token', 'token'] },
  },
} as const satisfies Record<string, Backend>;

export type BackendName = keyof typeof backends;

/** One of the table, or the way in which a module calls it. */
export type AnyBackend = BackendName | Backend;

export const backendOf = (backend: AnyBackend): Backend =>
  typeof backend === 'string' ? backends[backend] : backend;
