import { getfileManagerUrl } from '@/base/files/fileService';
import { decoded, getFileNameByPath } from '@/base/files/localPath';
import { isDataValid } from '@/base/isDataValid';
import { getFileIcon, isBase64Img } from '@/base/tools/files';

/**
 * A picture, a video or a file, as pickers, forms, viewers and servers hand it around: its address (or a picture's
 * data), or a record that holds it.
 */
export type MediaItem = string | MediaRecord;

export interface MediaRecord {
  uri?: string;
  base64?: string;
  [field: string]: any;
}

/** Where the records of an owner hold what is elsewhere under the usual names. */
export interface MediaKeys {
  /** The address. */
  label?: string;
  /** The file's name. */
  fileNameLable?: string;
}

type Maybe<T> = T | null | undefined;

/** The first of these fields that has a value. */
const fieldOf = (record: MediaRecord, fields: (string | undefined)[]): string =>
  String(fields.map((field) => field && record[field]).find(isDataValid) ?? '');

const ownName = (item: Maybe<MediaItem>, { fileNameLable }: MediaKeys) =>
  item && typeof item === 'object' ? fieldOf(item, [fileNameLable, 'originalFilename', 'fileName']) : '';

/** Where it is shown from; empty for an item that has none. */
export function mediaAddress(item: Maybe<MediaItem>, { label, fileNameLable }: MediaKeys = {}): string {
  if (!item || typeof item === 'string') return item ?? '';
  // With a field of their own, records may mean something else by `url`.
  const address = fieldOf(item, [label, 'uri', 'base64', ...(label ? [] : ['downloadUrl', 'url'])]);
  if (address || !item.fileId) return address;
  const { imgview, imgdownload } = getfileManagerUrl();
  const isPicture = getFileIcon(ownName(item, { fileNameLable })) === 'png';
  return (isPicture ? imgview : imgdownload) + item.fileId;
}

const withoutQuery = (address: string) =>
  /^https?:/.test(address) ? address.replace(/[?#].*/, '') : address;

/** Its file name, for the user; a picture that is mere data has none. */
export function mediaName(item: Maybe<MediaItem>, keys: MediaKeys = {}) {
  const address = mediaAddress(item, keys);
  const name = ownName(item, keys) || (isBase64Img(address) ? '' : getFileNameByPath(withoutQuery(address)));
  return decoded(name);
}

/** The names that may tell its kind: addresses of the file service end in an id, others in a query. */
function namesOf(item: Maybe<MediaItem>, keys: MediaKeys) {
  const address = mediaAddress(item, keys);
  return isBase64Img(address) ? [address] : [ownName(item, keys), address, withoutQuery(address)];
}

const unknown = 'icon_wz';

/** The drawing that stands for a file of its kind; "png" means that it is a picture itself. */
export const mediaIcon = (item: Maybe<MediaItem>, keys: MediaKeys = {}) =>
  namesOf(item, keys)
    .map(getFileIcon)
    .find((icon) => icon !== unknown) ?? unknown;

export function mediaKind(item: Maybe<MediaItem>, keys: MediaKeys = {}): 'picture' | 'video' | 'document' {
  if (mediaIcon(item, keys) === 'png') return 'picture';
  return namesOf(item, keys).some((name) => /\.(mp4|mov)$/i.test(name)) ? 'video' : 'document';
}

/** A key for each, also where one stands in the list twice. */
export function mediaKeys(items: Maybe<MediaItem>[], keys: MediaKeys = {}) {
  const seen = new Map<string, number>();
  return items.map((item) => {
    const key = mediaAddress(item, keys);
    const times = seen.get(key) ?? 0;
    seen.set(key, times + 1);
    return times ? `${key} ${times}` : key;
  });
}
