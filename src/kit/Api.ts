import { backendOf, backends, type AnyBackend, type Backend, type TokenPlace } from '@/base/backends';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { joinPath, safeName } from '@/base/files/localPath';
import type { TransferOptions } from '@/base/files/transfer';
import { withPath, withQuery, type Values } from '@/base/net/address';
import type { RequestHeader } from '@/base/net/exchange';
import type { FormFields } from '@/base/net/multipart';
import { endSession, sessionEnded } from '@/base/net/session';
import { failure, outcomeOf, pending, success, type Outcome, type Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { getAsyncStorage } from '@/base/storage/store';
import { doDownload } from '@/base/tools/files';
// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- this is the road that the others take
import { get, post, postBase64, postForm } from '@/base/tools/requests';
import { readMainToken } from '@/base/tools/tokens';
import { usableToken } from '@/base/tools/tokenWays';

export interface CallOptions {
  /** Ordered pairs for the path, and a query, both raw. */
  path?: Values;
  query?: Values;
  header?: RequestHeader;
  /** Where this call carries the token, if not where its backend usually does. */
  token?: Backend['token'];
  /** Of a GET that changes something on the server: without an answer it may have done so. */
  changes?: true;
}

interface DownloadOptions extends CallOptions {
  body?: object;
}

const jsonType = { 'Content-Type': 'application/json;charset=UTF-8' };

export const tokenInPath = { token: { path: 'token' } };
export const tokenInQuery = { token: { query: 'token' } };
export const tokenInBody = { token: { body: 'token' } };

/** A call that is ready to be sent. */
interface Ready {
  address: string;
  header: RequestHeader;
  /** The token, where the body carries it. */
  inBody?: Values;
}

/** The part of an address in which a token stands, if any. */
const sideOf = (token: Backend['token'] = 'none') =>
  token === 'none' ? undefined : token.path ? 'path' : token.query ? 'query' : undefined;

/**
 * The one way to call a server: the calls of one backend. An endpoint is a name in the module's endpoint table, or an
 * address; the token travels where the backend wants it, or where the call says.
 *
 *     this.api.get('deliveryInfo', { page, pagesize });
 *     this.api.get('statistics', { page }, tokenInQuery);
 */
export class Api {
  private readonly running = new Set<Pending<unknown>>();
  private readonly backend: Backend;

  constructor(
    backend: AnyBackend = 'platform',
    private readonly urls: () => Urls | undefined = () => undefined,
    /** Why nothing may be sent at present, such as a login that has ended. */
    private readonly refusal: () => Promise<string | undefined> = async () => undefined,
    /** Told how much of a file is here. */
    private readonly onProgress?: TransferOptions['onProgress'],
  ) {
    this.backend = backendOf(backend);
  }

  /**
   * Values travel beside this call's token, as path pairs or in the query. Where the call has none in its address they
   * stand where the backend usually has it, else in the query.
   */
  get<T>(endpoint: string, values?: Values, options: CallOptions = {}): Pending<T> {
    return this.call(endpoint, this.withValues(values, options), ({ address, header }) =>
      outcomeOf<T>((onSuccess, onFailure) => get(address, onSuccess, onFailure, header), options.changes),
    );
  }

  /** Brings a file, such as an exported table, into the download folder. Gives its path. With a `body` it is a POST. */
  download(
    endpoint: string,
    name: string,
    values?: Values,
    { body, ...options }: DownloadOptions = {},
  ): Pending<string> {
    const path = joinPath(getDownloadPath(), safeName(name));
    return this.call(
      endpoint,
      this.withValues(values, options),
      async ({ address, header, inBody }, signal) => {
        const login = getAsyncStorage('token');
        const file = await doDownload(address, path, {
          onProgress: this.onProgress,
          signal,
          headers: { ...(body && jsonType), ...(header as Record<string, string>) },
          ...(body && { method: 'POST', data: JSON.stringify(this.bodyOf(body, inBody)) }),
        });
        if (file.ok || file.code !== -2) return file;
        void endSession(login);
        return failure(sessionEnded);
      },
    );
  }

  post<T>(endpoint: string, body: object = {}, options?: CallOptions): Pending<T> {
    return this.call(endpoint, options, ({ address, header, inBody }) => {
      const sent = this.bodyOf(body, inBody);
      return outcomeOf<T>((onSuccess, onFailure) => post(address, sent, onSuccess, onFailure, header), true);
    });
  }

  /** For the user centre, which takes the fields as one Base64 text. */
  postBase64<T>(endpoint: string, fields: Values, options?: CallOptions): Pending<T> {
    return this.call(endpoint, options, ({ address, inBody }) =>
      outcomeOf<T>(
        (onSuccess, onFailure) =>
          postBase64(address, { data: { ...fields, ...inBody } }, onSuccess, onFailure),
        true,
      ),
    );
  }

  form<T>(endpoint: string, fields: FormFields, options?: CallOptions): Pending<T> {
    return this.call(endpoint, options, ({ address, header, inBody }) =>
      outcomeOf<T>(
        (onSuccess, onFailure) => postForm(address, { ...fields, ...inBody }, onSuccess, onFailure, header),
        true,
      ),
    );
  }

  /** Silences every request in flight; a screen does so when it is left. */
  abortAll() {
    for (const request of this.running) request.abort();
    this.running.clear();
  }

  /** A list that is posted has the token in each element. */
  private bodyOf(body: object, inBody?: Values) {
    if (Array.isArray(body)) return inBody ? body.map((element) => ({ ...element, ...inBody })) : body;
    const fields = { ...body, ...inBody };
    return this.backend.wrapsBody ? { data: fields } : fields;
  }

  private withValues(values: Values | undefined, options: CallOptions): CallOptions {
    const side = sideOf(options.token) ?? sideOf(this.backend.token) ?? 'query';
    return { ...options, [side]: { ...values, ...options[side] } };
  }

  private call<T>(
    endpoint: string,
    options: CallOptions = {},
    send: (call: Ready, signal: AbortSignal) => Promise<Outcome<T>>,
  ): Pending<T> {
    const request: Pending<T> = pending(async (signal) => {
      const ready = await this.prepare(endpoint, options);
      const outcome = ready.ok ? await send(ready.data, signal) : ready;
      this.running.delete(request);
      return outcome;
    });
    this.running.add(request);
    return request;
  }

  private async prepare(endpoint: string, options: CallOptions): Promise<Outcome<Ready>> {
    const refusal = await this.refusal();
    if (refusal) return failure(refusal);
    const place = options.token ?? this.backend.token;
    const token = place === 'none' ? success('') : await this.readToken();
    // The call itself was not refused: it never went out.
    if (!token.ok) return failure(token.text);
    const { path, query, header, body } = place === 'none' ? {} : carry(place, token.data);
    const address = withPath(this.addressOf(endpoint), { ...options.path, ...path });
    return success({
      address: withQuery(address, { ...options.query, ...query }),
      header: { ...header, ...options.header },
      inBody: body,
    });
  }

  private addressOf(endpoint: string) {
    if (/^https?:/.test(endpoint)) return endpoint;
    const address = this.urls()?.[endpoint];
    if (!address) console.warn(`The endpoint table has no "${endpoint}"`);
    return address ?? '';
  }

  private async readToken(): Promise<Outcome<string>> {
    const { key } = this.backend;
    if (key === 'token') return success(await readMainToken());
    const stored = await usableToken(key);
    return stored.ok ? success(stored.data.token) : stored;
  }
}

interface Carried {
  path?: Values;
  query?: Values;
  body?: Values;
  header?: RequestHeader;
}

function carry({ path, query, body, header = [], also }: TokenPlace, token: string): Carried {
  const under = (name = ''): Values | undefined => (name ? { [name]: token } : undefined);
  return {
    path: under(path),
    query: under(query),
    body: under(body),
    header: Object.assign({ ...also }, ...[header].flat().map(under)),
  };
}

/** For calls without a token, or with one that the caller holds. */
export const openApi = new Api({ ...backends.platform, token: 'none' });
