import { backends, type Backend, type BackendName } from '@/base/backends';
import { pending, success, type Pending } from '@/base/outcome';
import type { JwtTokenRecord } from '@/base/records';
import { setStorage } from '@/base/storage/store';
import { isTokenExpire, readStoredToken, type StoredToken } from '@/base/tools/tokens';
import { Api } from './Api';

type AnyRecord = JwtTokenRecord & { newToken?: string; [field: string]: any };

export interface TokenEntry<R> {
  /** Some backends take the main token as `?token=` instead of in the path. */
  by?: 'path' | 'query';
  /** A reason of the screen's own to refuse the stored record. */
  accept?: (record: R) => boolean;
}

/**
 * The way into a backend: its stored token while that is good, else a fresh one from `tokenUrl`, which is stored.
 * Only tokens that say when they end are ever used again.
 */
export function ensureToken<R = AnyRecord>(
  name: BackendName,
  tokenUrl: string,
  { by = 'path', accept = () => true }: TokenEntry<R> = {},
): Pending<StoredToken<R>> {
  const backend: Backend = backends[name];
  return pending(async () => {
    const stored = await readStoredToken<R>(backend.key);
    const expiration = (stored.record as AnyRecord | undefined)?.expiration;
    const good = backend.expires && stored.token && expiration && !isTokenExpire(expiration);
    if (good && accept(stored.record!)) return success(stored);

    const reply = await new Api('platform').get<AnyRecord>(tokenUrl, undefined, {
      token: by === 'path' ? { path: 'token' } : { query: 'token' },
    });
    if (!reply.ok) return reply;
    const token = (backend.kept === 'text' ? reply.data.newToken : reply.data.token) ?? '';
    await setStorage(backend.key, backend.kept === 'text' ? token : JSON.stringify(reply.data));
    return success({ token, record: reply.data as R });
  });
}
