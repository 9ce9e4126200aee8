import type { StorageKey } from './storage/keys';

/** Where a token travels in a request. */
export type TokenPlace =
  | { path: string }
  | { query: string }
  | { body: string }
  | { header: string; also?: Record<string, string> }
  | 'none';

export interface Backend {
  /** The storage key of its token. */
  key: StorageKey;
  /** Kept as the whole reply, or as the reply's `newToken` alone. */
  kept: 'record' | 'text';
  /** Where its calls usually carry the token; a call can say otherwise. */
  token: TokenPlace;
  /** Its token says when it ends. The others are fetched again whenever their entry screen opens. */
  expires?: true;
  /** Its POST calls wrap the body as `{ data }`. */
  wrapsBody?: true;
}

const inQuery = { query: 'token' };
const inPath = { path: 'token' };

/**
 * The maker's backends beside the platform service itself. Each has a token of its own, which its entry screen
 * fetches with the main token.
 */
export const backends = {
  platform: { key: 'token', kept: 'text', token: inPath },
  order: { key: 'orderSysToken', kept: 'record', token: inPath, expires: true },
  /** The order system's accounts and customers, with its token. */
  customer: {
    key: 'orderSysToken',
    kept: 'record',
    token: { header: 'access_token', also: { mark: 'app' } },
    expires: true,
  },
  /** The order system's applications for an early start, with its token. */
  specialStart: { key: 'orderSysToken', kept: 'record', token: inQuery, expires: true, wrapsBody: true },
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
  workflow: { key: 'WorkflowToken', kept: 'record', token: inQuery },
} as const satisfies Record<string, Backend>;

export type BackendName = keyof typeof backends;
