import type { FilePart } from '../net/multipart';
import { decoded, getFileNameByPath } from './localPath';

/** A local file as a part of a form. */
export const filePart = (uri: string, name = decoded(getFileNameByPath(uri))): FilePart => ({
  uri,
  name,
  type: 'application/octet-stream',
});
