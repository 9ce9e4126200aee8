import { sessionEnded } from '../net/session';
import { failure, success, type Outcome } from '../outcome';
import type { TokenRecord } from '../records';
import type { StorageKey } from '../storage/keys';
import { getAsyncStorage, setStorage } from '../storage/store';
import { guest, isTokenExpire, readMainToken, tokenIn, tokenText, type StoredToken } from './storedTokens';

/** Asks a backend for its token, with the main one. */
type Ask<R extends TokenRecord = TokenRecord> = () => Promise<Outcome<R>>;

/** How the token under a storage key is fetched, and what is known of the stored one. */
interface Way {
  ask: Ask;
  /** What stood in the storage when the way was last gone. Anything else there is of unknown origin. */
  text?: string | null;
  /** The main token of that time. */
  login?: string;
  fetched?: number;
}

const ways = new Map<string, Way>();
const renewals = new Map<string, Promise<Outcome<StoredToken>>>();

/** The clock of a phone may be hours ahead: then every new token seems to have ended. */
const surelyGood = 5 * 60_000;

async function fetchToken<R extends TokenRecord>(
  key: StorageKey,
  ask: Ask<R>,
): Promise<Outcome<StoredToken<R>>> {
  const login = await readMainToken();
  const reply = await ask();
  if (!reply.ok) return reply;
  const text = tokenText(key, reply.data);
  const { token } = tokenIn(key, text);
  if (!token) return failure('数据格式错误');
  // Whoever has logged in meanwhile must not find it.
  if ((await readMainToken()) === login) {
    ways.set(key.toLowerCase(), { ask, text, login, fetched: Date.now() });
    await setStorage(key, text);
  }
  return success({ token, record: reply.data });
}

/**
 * The way into a backend: its token, a fresh one unless `mayKeep` lets the stored one pass. It is remembered, and
 * `usableToken` goes it again whenever that becomes necessary.
 */
export async function enterBy<R extends TokenRecord>(
  key: StorageKey,
  /** Missing where the caller knows no address: then it is the way that others have gone. */
  ask?: Ask<R>,
  mayKeep: (record: R) => boolean = () => false,
): Promise<Outcome<StoredToken<R>>> {
  const name = key.toLowerCase();
  const known = ways.get(name);
  const next = ask ?? (known?.ask as Ask<R> | undefined);
  // One that has led to a token before is not given up for one that may not.
  if (next && !known) ways.set(name, { ask: next });
  const [text, login] = await Promise.all([getAsyncStorage(key), readMainToken()]);
  const { token, record } = tokenIn<R>(key, text);
  const isOfOther = known?.text === text && known.login !== login;
  if (!token || !record || isOfOther || !mayKeep(record)) {
    return next ? fetchToken(key, next) : failure('url请求地址错误');
  }
  if (next && known?.text !== text) ways.set(name, { ask: next, text, login });
  return success({ token, record });
}

/** The token of a backend for a call: the stored one while it is good, else a new one. */
export async function usableToken<R = TokenRecord>(key: StorageKey): Promise<Outcome<StoredToken<R>>> {
  const name = key.toLowerCase();
  const [text, login] = await Promise.all([getAsyncStorage(key), readMainToken()]);
  const stored = tokenIn<R & TokenRecord>(key, text);
  const way = ways.get(name);
  if (!way) return success(stored);

  const isOwn = way.text === text && way.login === login;
  // What a user has left open does not enter anew as a guest.
  if (login === guest) return isOwn ? success(stored) : failure(sessionEnded);
  const { expiration } = stored.record ?? {};
  const isNew = Date.now() - (way.fetched ?? 0) < surelyGood;
  if (stored.token && isOwn && (isNew || !expiration || !isTokenExpire(expiration))) return success(stored);

  // One for all calls that wait.
  const id = `${name} ${login}`;
  const renewal = renewals.get(id) ?? fetchToken(key, way.ask).finally(() => renewals.delete(id));
  renewals.set(id, renewal);
  return renewal as Promise<Outcome<StoredToken<R>>>;
}
