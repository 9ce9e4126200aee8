import { backends } from '../backends';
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

/** The clock of a phone may be minutes late, and who comes with a token that has ended loses his login. */
const margin = 5 * 60_000;

/** Backends write a time in milliseconds or a date text; one that can't be read has passed. */
export function isTokenExpire(expiration: JwtTokenRecord['expiration']) {
  const text = String(expiration ?? '');
  const end = /^\d+$/.test(text) ? Number(text) : Number(parseDate(text));
  return !(end > Date.now() + margin);
}

export interface StoredToken<R = TokenRecord> {
  /** Empty when nothing is stored or the record is broken. */
  token: string;
  record?: R;
}

const plainKeys = Object.values(backends)
  .filter((backend) => backend.kept === 'text')
  .map((backend) => backend.key.toLowerCase());
const isPlainText = (key: string) => plainKeys.includes(key.toLowerCase());

export function tokenIn<R>(key: StorageKey, text: string | null): StoredToken<R> {
  if (!isDataValid(text)) return { token: '' };
  if (isPlainText(key)) return { token: text };
  try {
    const record = JSON.parse(text);
    return { token: record.token ?? '', record };
  } catch {
    return { token: '' };
  }
}

/** What is kept of a backend's answer to the question for its token: all of it, or the mere token. */
export const tokenText = (key: StorageKey, record: TokenRecord | null) =>
  isPlainText(key) ? (record?.newToken ?? '') : JSON.stringify(record);
