import { backends, type Backend, type BackendName, type TokenPlace } from '@/base/backends';
import { withPath, withQuery, type Values } from '@/base/net/address';
import type { RequestHeader } from '@/base/net/exchange';
import type { FormFields } from '@/base/net/multipart';
import type { OnFailure, OnSuccess } from '@/base/net/NetUtil';
import { outcomeOf, pending, type Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { get, post, postBase64, postForm } from '@/base/tools/requests';
import { readMainToken, readStoredToken } from '@/base/tools/tokens';

export interface CallOptions {
  /** Ordered pairs for the path, and a query, both raw. */
  path?: Values;
  query?: Values;
  header?: RequestHeader;
  /** Where this call carries the token, if not where its backend usually does. */
  token?: TokenPlace;
}

/** A call that is ready to be sent. */
interface Ready<T> {
  address: string;
  header: RequestHeader;
  /** The token, where the body carries it. */
  inBody?: Values;
  onSuccess: OnSuccess<T>;
  onFailure: OnFailure;
}

/**
 * The calls of one backend. An endpoint is a name in the module's endpoint table, or an address; the token of the
 * backend travels where its row in `backends` says.
 */
export class Api {
  private readonly running = new Set<Pending<unknown>>();
  private readonly backend: Backend;

  constructor(
    backend: BackendName = 'platform',
    private readonly urls: () => Urls | undefined = () => undefined,
  ) {
    this.backend = backends[backend];
  }

  /** Values travel like the backend's token: as path pairs where that stands in the path, else in the query. */
  get<T>(endpoint: string, values?: Values, options: CallOptions = {}): Pending<T> {
    const place = 'path' in Object(this.backend.token) ? 'path' : 'query';
    const merged = { ...options, [place]: { ...values, ...options[place] } };
    return this.call<T>(endpoint, merged, (call) => {
      get(call.address, call.onSuccess, call.onFailure, call.header);
    });
  }

  post<T>(endpoint: string, body: object = {}, options?: CallOptions): Pending<T> {
    return this.call<T>(endpoint, options, (call) => {
      const fields = { ...body, ...call.inBody };
      const wrapped = this.backend.wrapsBody ? { data: fields } : fields;
      post(call.address, Array.isArray(body) ? body : wrapped, call.onSuccess, call.onFailure, call.header);
    });
  }

  /** For the user centre, which takes the fields as one Base64 text. */
  postBase64<T>(endpoint: string, fields: Values, options?: CallOptions): Pending<T> {
    return this.call<T>(endpoint, options, (call) => {
      postBase64(call.address, { data: { ...fields, ...call.inBody } }, call.onSuccess, call.onFailure);
    });
  }

  form<T>(endpoint: string, fields: FormFields, options?: CallOptions): Pending<T> {
    return this.call<T>(endpoint, options, (call) => {
      postForm(call.address, { ...fields, ...call.inBody }, call.onSuccess, call.onFailure, call.header);
    });
  }

  /** Silences every request in flight; a screen does so when it is left. */
  abortAll() {
    for (const request of this.running) request.abort();
    this.running.clear();
  }

  private call<T>(endpoint: string, options: CallOptions = {}, send: (call: Ready<T>) => void): Pending<T> {
    const request: Pending<T> = pending(async () => {
      const { path, query, header, body } = carry(
        options.token ?? this.backend.token,
        await this.readToken(),
      );
      const address = withPath(this.addressOf(endpoint), { ...options.path, ...path });
      const outcome = await outcomeOf<T>((onSuccess, onFailure) =>
        send({
          address: withQuery(address, { ...options.query, ...query }),
          header: { ...header, ...options.header },
          inBody: body,
          onSuccess,
          onFailure,
        }),
      );
      this.running.delete(request);
      return outcome;
    });
    this.running.add(request);
    return request;
  }

  private addressOf(endpoint: string) {
    return /^https?:/.test(endpoint) ? endpoint : (this.urls()?.[endpoint] ?? '');
  }

  private async readToken() {
    return this.backend.key === 'token' ? readMainToken() : (await readStoredToken(this.backend.key)).token;
  }
}

interface Carried {
  path?: Values;
  query?: Values;
  body?: Values;
  header?: RequestHeader;
}

function carry(place: TokenPlace, token: string): Carried {
  if (place === 'none') return {};
  if ('path' in place) return { path: { [place.path]: token } };
  if ('header' in place) return { header: { ...place.also, [place.header]: token } };
  // A few calls want it twice.
  return {
    query: 'query' in place ? { [place.query]: token } : undefined,
    body: 'body' in place ? { [place.body]: token } : undefined,
  };
}
