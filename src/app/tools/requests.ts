import { isIOS } from '../constStr';
import { withQuery, type Values } from '../net/address';
import type { RequestHeader } from '../net/exchange';
import type { FilePart, FormFields } from '../net/multipart';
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

/** Android cuts a file's address at a "#", so the name behind the last "/" travels encoded there. */
function withSafeUri(fields: FormFields): FormFields {
  const file = fields.file as FilePart | undefined;
  const slash = file?.uri?.lastIndexOf('/') ?? -1;
  if (isIOS || !file?.uri?.includes('#') || slash < 1) return fields;
  const uri = file.uri.slice(0, slash + 1) + encodeURIComponent(file.uri.slice(slash + 1));
  return { ...fields, file: { ...file, uri } };
}

export const postForm = <T = any>(
  url: string,
  fields: FormFields,
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
  header?: RequestHeader,
  returnAll?: boolean,
) => NetUtil.requestForm<T>(url, withSafeUri(fields), onSuccess, onFailure, header, returnAll);

/**
 * A call of the user centre, which takes the fields as one Base64 text. Callers percent-encode Chinese texts in
 * them beforehand.
 */
export const postBase64 = <T = any>(
  url: string,
  body: { data: Values } | '',
  onSuccess: OnSuccess<T>,
  onFailure: OnFailure,
) => post<T>(url, { data: body ? base64encode(JSON.stringify(body.data)) : '' }, onSuccess, onFailure);

/** Callers pass raw values; the third argument, which many still give, changes nothing. */
export const buildUrl = (url: string, params?: Values, _flag?: boolean) => withQuery(url, params);
