import { backendOf, type AnyBackend } from '@/base/backends';
import { failure, pending, success, type Outcome, type Pending } from '@/base/outcome';
import type { TokenRecord, Urls } from '@/base/records';
import { removeStorage } from '@/base/storage/store';
import type { StoredToken } from '@/base/tools/storedTokens';
import { isTokenExpire } from '@/base/tools/tokens';
import { enterBy } from '@/base/tools/tokenWays';
import { Api, tokenInQuery } from './Api';

export interface TokenWay<Reply = TokenRecord> {
  /** Hands out the backend's token for the main one. */
  tokenUrl: string;
  /** Some addresses take the main token as `?token=` instead of in the path. */
  by?: 'path' | 'query';
  /** A reason of the caller's own to refuse the stored reply. */
  accept?(reply: Reply): boolean;
}

/**
 * The token of a backend: the stored one while it is good, else a fresh one, which is stored. From then on it renews
 * itself: calls that find it missing, ended or of another login fetch a new one the same way.
 */
export function ensureToken<Reply = TokenRecord>(
  name: AnyBackend,
  { tokenUrl, by = 'path', accept = () => true }: TokenWay<Reply>,
): Pending<StoredToken<Reply & TokenRecord>> {
  const { key, expires } = backendOf(name);
  const place = by === 'query' ? tokenInQuery : undefined;
  return pending(() =>
    enterBy<Reply & TokenRecord>(
      key,
      tokenUrl ? () => new Api().get(tokenUrl, undefined, place) : undefined,
      // A token that does not say when it ends may have ended.
      (record) =>
        Boolean(expires && record.expiration) && !isTokenExpire(record.expiration) && accept(record),
    ),
  );
}

export interface BackendWay<Reply = TokenRecord> extends TokenWay<Reply> {
  /**
   * The endpoint table, or the address that has it: the token's reply names either, or the caller knows it. Who needs
   * the token alone says `() => ({})`.
   */
  table(reply: Reply): Urls | string | null | undefined;
  /** The address of the table takes the token in the headers, as the other calls of the backend do. */
  tableBy?: 'headers';
}

export interface BackendEntry<Reply = TokenRecord, Table = Urls> {
  /** What came with the token. */
  reply: Reply;
  urls: Table;
}

/** Some backends send the table as it is, others beside something else. */
const tableIn = (reply: Urls | { urls: Urls | null } | null) =>
  typeof reply?.urls === 'object' ? reply.urls : (reply as Urls | null);

const isEmpty = (table: object | null) => !table || Object.keys(table).length === 0;

async function findTable<Reply>(
  name: AnyBackend,
  reply: Reply,
  { table, tableBy }: BackendWay<Reply>,
): Promise<Outcome<Urls>> {
  const given = table(reply) ?? '';
  if (typeof given !== 'string') {
    const isGap = isEmpty(given) && Object.values(reply as object).includes(given);
    return isGap ? failure('数据格式错误') : success(given);
  }
  const fetched = await new Api(name).get<Urls | null>(given, undefined, tableBy ? undefined : tokenInQuery);
  if (!fetched.ok) return fetched;
  const found = tableIn(fetched.data);
  return isEmpty(found) ? failure('数据格式错误') : success(found!);
}

/** The way into a backend: its token, then its endpoint table. Without a table the next try begins with a new token. */
export const enterBackend = <Reply = TokenRecord, Table = Urls>(name: AnyBackend, way: BackendWay<Reply>) =>
  pending<BackendEntry<Reply, Table>>(async () => {
    const entry = await ensureToken(name, way);
    if (!entry.ok) return entry;
    const reply = entry.data.record!;
    const table = await findTable(name, reply, way);
    if (table.ok) return success({ reply, urls: table.data as Table });
    await removeStorage(backendOf(name).key);
    return table;
  });
