import { backends, type BackendName } from '../backends';
import { isDataValid } from '../isDataValid';
import type { JwtTokenRecord, TokenRecord } from '../records';
import type { StorageKey } from '../storage/keys';
import { guest, readMainToken, type StoredToken } from './storedTokens';
import { usableToken } from './tokenWays';

export { guest, isTokenExpire, readMainToken } from './storedTokens';

export const getToken = (callback: (token: string) => void) => void readMainToken().then(callback);

export const isTokenLogin = (token: string | null | undefined) => isDataValid(token) && token !== guest;

export const checkLogin = (callback: (loggedIn: boolean) => void) =>
  getToken((token) => callback(isTokenLogin(token)));

type TokenCallback<R> = (token: string, record?: R) => void;

/**
 * The token of a backend, renewed if it has ended; empty when it can't be had. With a callback the answer goes there;
 * without one it comes as a pending token.
 */
export function getStorageToken(key: StorageKey): Promise<string>;
export function getStorageToken<R = TokenRecord>(key: StorageKey, callback: TokenCallback<R>): void;
export function getStorageToken<R = TokenRecord>(key: StorageKey, callback?: TokenCallback<R>) {
  const usable = usableToken<R>(key).then((outcome) => (outcome.ok ? outcome.data : { token: '' }));
  if (!callback) return usable.then(({ token }) => token);
  void usable.then(({ token, record }: StoredToken<R>) => callback(token, record));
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
