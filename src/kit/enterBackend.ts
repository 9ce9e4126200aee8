import { backendOf, type AnyBackend } from '@/base/backends';
import { pending, success, type Pending } from '@/base/outcome';
import type { TokenRecord, Urls } from '@/base/records';
import { setStorage } from '@/base/storage/store';
import { isTokenExpire, readStoredToken, type StoredToken } from '@/base/tools/tokens';
import { Api, tokenInQuery } from './Api';

export interface TokenWay<Reply = TokenRecord> {
  /** Hands out the backend's token for the main one. */
  tokenUrl: string;
  /** Some addresses take the main token as `?token=` instead of in the path. */
  by?: 'path' | 'query';
  /** A reason of the caller's own to refuse the stored reply. */
  accept?(reply: Reply): boolean;
}

/** The token of a backend: the stored one while it is good, else a fresh one, which is stored. */
export function ensureToken<Reply = TokenRecord>(
  name: AnyBackend,
  { tokenUrl, by = 'path', accept = () => true }: TokenWay<Reply>,
): Pending<StoredToken<Reply>> {
  const backend = backendOf(name);
  return pending(async () => {
    const stored = await readStoredToken<Reply & TokenRecord>(backend.key);
    const { expiration } = stored.record ?? {};
    // A token that does not say when it ends may have ended.
    const isGood = backend.expires && stored.token && expiration && !isTokenExpire(expiration);
    if (isGood && accept(stored.record!)) return success(stored);

    const place = by === 'query' ? tokenInQuery : undefined;
    const reply = await new Api().get<Reply & TokenRecord>(tokenUrl, undefined, place);
    if (!reply.ok) return reply;
    const isText = backend.kept === 'text';
    const fresh = (isText ? reply.data.newToken : reply.data.token) ?? '';
    await setStorage(backend.key, isText ? fresh : JSON.stringify(reply.data));
    return success({ token: fresh, record: reply.data });
  });
}

export interface BackendWay<Reply = TokenRecord> extends TokenWay<Reply> {
  /** The endpoint table, or the address that has it: the token's reply names either, or the caller knows it. */
  table(reply: Reply): Urls | string | null | undefined;
}

export interface BackendEntry<Reply = TokenRecord, Table = Urls> {
  /** What came with the token. */
  reply: Reply;
  urls: Table;
}

/** Some backends send the table as it is, others beside something else. */
const tableIn = (reply: Urls | { urls: Urls } | null): Urls =>
  typeof reply?.urls === 'object' ? reply.urls : ((reply ?? {}) as Urls);

/** The way into a backend: its token, then its endpoint table. */
export const enterBackend = <Reply = TokenRecord, Table = Urls>(name: AnyBackend, way: BackendWay<Reply>) =>
  pending<BackendEntry<Reply, Table>>(async () => {
    const entry = await ensureToken(name, way);
    if (!entry.ok) return entry;
    const reply = entry.data.record!;
    const table = way.table(reply) ?? '';
    if (typeof table !== 'string') return success({ reply, urls: table as Table });
    const fetched = await new Api(name).get<Urls | null>(table, undefined, tokenInQuery);
    return fetched.ok ? success({ reply, urls: tableIn(fetched.data) as Table }) : fetched;
  });
