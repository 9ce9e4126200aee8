/** The common reply of the maker's backends, under either of its two sets of names. */
export interface ResponseEnvelope<T = unknown> {
  resultcode?: number | string | null;
  code?: number | string | null;
  resultmsg?: string;
  message?: string;
  data: T;
  error?: string;
}

const codeIn = (reply: ResponseEnvelope) => (reply.resultcode !== undefined ? reply.resultcode : reply.code);

export const hasCode = (reply: ResponseEnvelope) => codeIn(reply) !== undefined;

/** 0 or more is success, -2 an expired login; a reply without any code field is a failure. */
export function codeOf(reply: ResponseEnvelope): number {
  const code = codeIn(reply);
  return code === undefined ? -1 : Number(code);
}

export const messageOf = (reply: ResponseEnvelope) =>
  reply.resultmsg !== undefined ? reply.resultmsg : reply.message;

/** Told where no answer comes. */
export const timedOut = '网络请求超时';

export const statusErrMap: Record<number, string> = {
  301: '请求的页面已转移',
  302: '请求的页面已临时转移',
  304: '304资源未被修改',
  307: '请求临时重定向',
  400: '请求无效',
  403: '请求被拒绝',
  404: '请求地址未找到',
  405: '请求方法不被允许',
  408: '请求超时',
  500: '服务器内部错误',
  502: '服务器无效响应',
  503: '服务器繁忙，请稍后再试',
  504: '网关超时',
};
