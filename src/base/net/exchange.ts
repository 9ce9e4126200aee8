import { isDataValid } from '../isDataValid';
import { PluginList } from '../native/PluginList';
import { statusErrMap } from './envelope';
import { reportHttpLog } from './report';
import { getAppVersion, versionInfo } from './version';

export type RequestBody = string | FormData | '';
/** Header entries of a request; `method` and `timeout` (milliseconds) are instructions as well. */
export type RequestHeader = Record<string, string | number>;

/** Texts by which the failures of an exchange are told apart. */
export const aborted = '请求终止';
export const timedOut = '网络请求超时';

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

/** The first of three to settle wins: the exchange, the time-out, an abort. */
export function warp_fetch(exchange: Promise<string>, timeout = 180000): RequestInFlight<string> {
  let abort = () => {};
  let timer: ReturnType<typeof setTimeout>;
  const race = Promise.race([
    exchange,
    new Promise<never>((_, fail) => {
      timer = setTimeout(() => fail(new Error(timedOut)), timeout);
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
  const { method = 'POST', ...entries } = header;
  const reply = await fetch(url, {
    method: data ? String(method).toUpperCase() : 'GET',
    headers: await headersOf(entries),
    body: data || undefined,
  });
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

/** One HTTP exchange; gives the body of the reply as text. */
export const fetch_request = (url: string, data: RequestBody = '', header: RequestHeader = {}) =>
  warp_fetch(exchange(url, data, header), header.timeout === undefined ? undefined : Number(header.timeout));
