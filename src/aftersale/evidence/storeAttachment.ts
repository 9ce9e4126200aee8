import { filePart } from '@/base/files/filePart';
import { storeFile } from '@/base/tools/uploads';

/** Videos, and what is attached to a step, are sent under a type of their own. */
export const storeAttachment = (address: string, uri: string) =>
  storeFile(address, uri, '', { params: { file: { ...filePart(uri), type: 'multipart/form-data' } } });
