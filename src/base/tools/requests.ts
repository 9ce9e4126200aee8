import { withQuery, type Values } from '../net/address';
import type { RequestHeader } from '../net/exchange';
import type { FormFields } from '../net/multipart';
import { NetUtil, type OnFailure, type OnSuccess } from '../net/NetUtil';
import { base64encode } from './base64';

export const get = <T = any>(
  url: string,
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
  header?: RequestHeader,
  returnAll?: boolean,
) => NetUtil.request<T>(url, '', onSuccess, onFailure, header, returnAll);

export const post = <T = any>(
  url: string,
  body: unknown,
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
  header?: RequestHeader,
) => NetUtil.request<T>(url, JSON.stringify(body), onSuccess, onFailure, header);

export const postForm = <T = any>(
  url: string,
  fields: FormFields,
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
  header?: RequestHeader,
  returnAll?: boolean,
) => NetUtil.requestForm<T>(url, fields, onSuccess, onFailure, header, returnAll);

/** JSON in which every character is a single byte, as Base64 needs it. */
const asciiJson = (value: unknown) =>
  JSON.stringify(value).replace(
    /[\u0080-\uffff]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/**
 * A call of the user centre, which takes the fields as one Base64 text. Callers percent-encode Chinese texts in
 * them beforehand.
 */
export const postBase64 = <T = any>(
  url: string,
  body: { data: Values } | '',
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
) => post<T>(url, { data: body ? base64encode(asciiJson(body.data)) : '' }, onSuccess, onFailure);

/** Callers pass raw values; the third argument, which many still give, changes nothing. */
export const buildUrl = (url: string, params?: Values, _flag?: boolean) => withQuery(url, params);
