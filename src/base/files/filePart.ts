import { isIOS } from '../constStr';
import type { FilePart } from '../net/multipart';
import { decoded, getFileNameByPath } from './localPath';

/** A local file as a part of a form. Android sends names percent-encoded. */
export const filePart = (uri: string, name = decoded(getFileNameByPath(uri))): FilePart => ({
  uri,
  name: isIOS ? name : encodeURIComponent(name),
  type: 'application/octet-stream',
});
