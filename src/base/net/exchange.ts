import { isDataValid } from '../isDataValid';
import { PluginList } from '../native/PluginList';
import { statusErrMap, timedOut } from './envelope';
import { reportHttpLog } from './report';
import { upload } from './upload';
import { getAppVersion, versionInfo } from './version';

export type RequestBody = string | FormData | '';
/** Header entries of a request; `method`, `timeout` (milliseconds) and `hasFiles` are instructions as well. */
export type RequestHeader = Record<string, string | number>;

/** By this text an exchange that was given up is told from one that failed. */
export const aborted = '请求终止';

/** The failure of an exchange whose reply has a status that stands for a text. */
export class HttpFailure extends Error {
  constructor(readonly status: number) {
    super(`HTTP ${status}`);
  }
}
/** A reply that sends the request to another address. */
export class Redirect extends HttpFailure {
  constructor(
    status: number,
    readonly target: string,
  ) {
    super(status);
  }
}

export interface RequestInFlight<T> extends Promise<T> {
  /** Its callbacks are never called. The exchange itself is left to finish. */
  abort(): void;
}

/** The first of three to settle wins: the exchange, the time-out (0 for none), an abort. */
export function warp_fetch(exchange: Promise<string>, timeout = 180000): RequestInFlight<string> {
  let abort = () => {};
  let timer: ReturnType<typeof setTimeout>;
  const race = Promise.race([
    exchange,
    new Promise<never>((_, fail) => {
      if (timeout) timer = setTimeout(() => fail(new Error(timedOut)), timeout);
    }),
    new Promise<never>((_, fail) => {
      abort = () => fail(new Error(aborted));
    }),
  ]).finally(() => clearTimeout(timer));
  return Object.assign(race, { abort });
}

async function headersOf(header: RequestHeader) {
  const headers: Record<string, string> = {
    Accept: 'application/json',
    'Content-Type': 'application/json;charset=UTF-8',
    from: 'vkq',
  };
  for (const [name, value] of Object.entries(header)) {
    if (value === '') delete headers[name];
    else if (isDataValid(value)) headers[name] = String(value);
  }
  headers.versionInfo = versionInfo(await getAppVersion());
  headers.utdid ??= await new Promise<string>((done) => PluginList.getUtdId(done));
  return headers;
}

async function exchange(url: string, data: RequestBody, header: RequestHeader): Promise<string> {
  const { method = 'POST', hasFiles, ...entries } = header;
  const verb = data ? String(method).toUpperCase() : 'GET';
  const headers = await headersOf(entries);
  const reply =
    hasFiles && data instanceof FormData
      ? await upload(url, { method: verb, headers, body: data })
      : await fetch(url, { method: verb, headers, body: data || undefined });
  const location = reply.headers.get('Location');
  if (reply.status >= 301 && reply.status <= 308 && location) {
    throw new Redirect(reply.status, new URL(location, url).href);
  }
  if (reply.status !== 200) {
    void reportHttpLog(url, reply.status, reply.statusText, reply.statusText, data);
    if (reply.status in statusErrMap) throw new HttpFailure(reply.status);
  }
  return reply.text();
}

/** One HTTP exchange; gives the body of the reply as text. Files fail when nothing moves, however long they take. */
export function fetch_request(url: string, data: RequestBody = '', header: RequestHeader = {}) {
  const { hasFiles, timeout = hasFiles ? 0 : undefined } = header;
  return warp_fetch(exchange(url, data, header), timeout === undefined ? undefined : Number(timeout));
}
