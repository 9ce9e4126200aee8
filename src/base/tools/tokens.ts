import { backends, type BackendName } from '../backends';
import { isDataValid } from '../isDataValid';
import type { JwtTokenRecord, TokenRecord } from '../records';
import type { StorageKey } from '../storage/keys';
import { getAsyncStorage } from '../storage/store';
import { parseDate } from './parseDate';

/** Stands for a user who is not logged in. */
export const guest = 'guest';

export const readMainToken = async () => {
  const token = await getAsyncStorage('token');
  return isDataValid(token) ? token : guest;
};

export const getToken = (callback: (token: string) => void) => void readMainToken().then(callback);

export const isTokenLogin = (token: string | null | undefined) => isDataValid(token) && token !== guest;

export const checkLogin = (callback: (loggedIn: boolean) => void) =>
  getToken((token) => callback(isTokenLogin(token)));

/** Backends write a time in milliseconds or a date text; one that can't be read has passed. */
export function isTokenExpire(expiration: JwtTokenRecord['expiration']) {
  const text = String(expiration ?? '');
  const end = /^\d+$/.test(text) ? Number(text) : Number(parseDate(text));
  return !(end > Date.now());
}

export interface StoredToken<R = TokenRecord> {
  /** Empty when nothing is stored or the record is broken. */
  token: string;
  record?: R;
}

export async function readStoredToken<R = TokenRecord>(key: StorageKey): Promise<StoredToken<R>> {
  const text = await getAsyncStorage(key);
  if (!isDataValid(text)) return { token: '' };
  if (isPlainText(key)) return { token: text };
  try {
    const record = JSON.parse(text);
    return { token: record.token ?? '', record };
  } catch {
    return { token: '' };
  }
}

const plainKeys = Object.values(backends)
  .filter((backend) => backend.kept === 'text')
  .map((backend) => backend.key.toLowerCase());
const isPlainText = (key: string) => plainKeys.includes(key.toLowerCase());

type TokenCallback<R> = (token: string, record?: R) => void;

/** With a callback the answer goes there; without one it comes as a pending token. */
export function getStorageToken(key: StorageKey): Promise<string>;
export function getStorageToken<R = TokenRecord>(key: StorageKey, callback: TokenCallback<R>): void;
export function getStorageToken<R = TokenRecord>(key: StorageKey, callback?: TokenCallback<R>) {
  const stored = readStoredToken<R>(key);
  if (!callback) return stored.then(({ token }) => token);
  void stored.then(({ token, record }) => callback(token, record));
}

interface TokenGetter<R> {
  (): Promise<string>;
  (callback: TokenCallback<R>): void;
}

function getterOf<R = TokenRecord>(backend: BackendName): TokenGetter<R> {
  const { key } = backends[backend];
  return ((callback?: TokenCallback<R>) =>
    callback ? getStorageToken(key, callback) : getStorageToken(key)) as TokenGetter<R>;
}

export const getOrderSysToken = getterOf<JwtTokenRecord>('order');
export const getProjectSysToken = getterOf<JwtTokenRecord>('project');
export const getSaleToken = getterOf('sale');
export const getAfterSaleToken = getterOf('afterSale');
export const getAfterSaleDoorMiddleToken = getterOf('afterSaleDoorMiddle');
export const getAchievementToken = getterOf('achievement');
export const getZhaoshangToken = getterOf('zhaoshang');
export const getMicroLeafletToken = getterOf('microLeaflet');
export const getNoticeToken = getterOf('notice');
export const getYPToken = getterOf('yp');
export const getKcToken = getterOf('kc');
export const getFundMngToken = getterOf('fundMng');
export const getWorkflowToken = getterOf('workflow');
