import { isDataValid } from '../isDataValid';
import { getAsyncStorage, getStorage, removeStorage } from '../storage/store';
import { codeOf, hasCode, messageOf, statusErrMap, timedOut, type ResponseEnvelope } from './envelope';
import {
  aborted,
  fetch_request,
  HttpFailure,
  Redirect,
  warp_fetch,
  type RequestBody,
  type RequestHeader,
  type RequestInFlight,
} from './exchange';
import { holdsFile } from './formParts';
import { multipartForm, multipartHeader, type FormFields } from './multipart';
import { hasNetwork } from './network';
import { reportHttpLog } from './report';
import { clearuserInfo, endSession, sessionEnded } from './session';
import { getAppVersion } from './version';

/** Called with the reply's data, message and whole text; where the whole reply was asked for, with that alone. */
export type OnSuccess<T = any> = (data: T, message: string, reply: ResponseEnvelope<T>) => void;
/**
 * Called with the text for the user; data and code come only with a failure code of the backend. `unanswered`: the
 * server may have done what it was asked for, though no answer says so.
 */
export type OnFailure = (text: string, data?: any, code?: number, unanswered?: boolean) => void;

function request<T = any>(
  url: string,
  data: RequestBody = '',
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
  header: RequestHeader = {},
  returnAll = false,
): RequestInFlight<void> | undefined {
  if (!isDataValid(url) || !/^https?:\/\//.test(url)) {
    onFailure('url请求地址错误');
    return undefined;
  }
  const tokenAtStart = getAsyncStorage('token');
  const wentOut = hasNetwork();
  const fail = async (address: string, failure: unknown) => {
    const tell = (await wentOut) ? onFailure : (text: string) => onFailure(text);
    SyntaxError(address, failure, failure, tell, data);
  };
  const succeed = (text: string) => {
    try {
      if (returnAll) (onSuccess as (reply: unknown) => void)(JSON.parse(text));
      else doResult(text, onSuccess, onFailure, url, data, tokenAtStart);
    } catch (error) {
      SyntaxError(url, text, error, onFailure, data);
    }
  };
  let exchange = fetch_request(url, data, header);
  const done = exchange.then(succeed, (failure) => {
    if (!(failure instanceof Redirect)) return fail(url, failure);
    exchange = fetch_request(failure.target, data, header);
    return exchange.then(succeed, (next) => fail(failure.target, next));
  });
  // Never the exchange itself: a caller that hands it on would turn each told failure into an uncaught one.
  return Object.assign(done, { abort: () => exchange.abort() });
}

function requestForm<T = any>(
  url: string,
  fields: FormFields,
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
  header: RequestHeader = {},
  returnAll = false,
): void {
  const headers = { ...header, ...multipartHeader, hasFiles: Number(holdsFile(fields)) };
  multipartForm(fields).then(
    (form) => request(url, form, onSuccess, onFailure, headers, returnAll),
    () => onFailure('文件不存在'),
  );
}

function doResult<T = any>(
  text: string,
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
  url = '',
  data: unknown = '',
  tokenAtStart: Promise<string | null> = getAsyncStorage('token'),
): void {
  if (!text) return onFailure('请求返回为空，请联系客服！', null, -1, true);
  if (text.includes('503 Service Unavailable')) return onFailure('服务器繁忙，请稍后重试');

  const reply: ResponseEnvelope<T> = JSON.parse(text) ?? {};
  const code = codeOf(reply);
  const message = messageOf(reply) ?? '';
  if (code >= 0) {
    onSuccess(reply.data, message, reply);
    if (/操作异常|系统异常/.test(message)) void reportHttpLog(url, 200, text, '操作异常', data);
    return;
  }
  if (code === -2) {
    void endSession(tokenAtStart);
    return onFailure(sessionEnded);
  }
  const failure = [reply.error, message].filter(isDataValid).join('；');
  if (failure || hasCode(reply)) onFailure(failure || '数据格式错误', reply.data, code);
  else onFailure('数据格式错误', reply.data, code, true);
  if (text.includes('Request method')) void reportHttpLog(url, 999, text, '其他错误', data);
}

/** Turns whatever went wrong into one call of `onFailure` with a text for the user; an abort stays silent. */
function SyntaxError(url: string, reply: unknown, error: unknown, onFailure: OnFailure, data: unknown): void {
  const text = error instanceof Error ? error.message : String(error);
  const unanswered = (told: string) => onFailure(told, undefined, undefined, true);
  if (text === aborted) return;
  if (error instanceof HttpFailure) {
    const told = statusErrMap[error.status] ?? '页面错误';
    return lostOnTheWay.includes(error.status) ? unanswered(told) : onFailure(told);
  }
  if (typeof reply === 'string' && /not found/i.test(reply)) return onFailure('服务器访问失败，请稍后重试');
  if (isConnectionFailure(error)) return unanswered('网络请求失败');
  if (text === timedOut) {
    void reportHttpLog(url, 408, reply, error, data);
    return unanswered(timedOut);
  }
  void reportHttpLog(url, 200, reply, error, data);
  if (error instanceof globalThis.SyntaxError) unanswered('服务器解析错误');
  else onFailure(`服务器请求错误${text}`);
}

/** Somebody between the app and the server has waited in vain for its answer. */
const lostOnTheWay = [408, 502, 504];

/** The phone says "Network request failed"; every browser has words of its own, always in a TypeError of fetch. */
const isConnectionFailure = (error: unknown) =>
  error instanceof TypeError &&
  /Network request (failed|timed out)|Failed to fetch|Network ?Error|Load failed|fetch failed/i.test(
    error.message,
  );

/**
 * The one request layer behind every call to the maker's backends: headers, time-out, decoding, failure texts,
 * logout, failure reports. Screens use it through `Api` of the kit, or through `Tools`.
 */
export const NetUtil = {
  request,
  requestForm,
  fetch_request,
  warp_fetch,
  doResult,
  SyntaxError,
  reportHttpLog,
  getAppVersion,
  clearuserInfo,
  isDataValid,
  getStorage,
  removeStorage,
};
