export const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    // A bare "%" in an ordinary name.
    return text;
  }
};

/**
 * The plain path of a local address, which may come with or without "file://" and percent-encoded or not. It never
 * leads out of a folder that it begins with. Addresses of another kind (`blob:`, `content:`) stay as they are.
 */
export function localPath(address: string) {
  const path = address.replace(/^file:\/\//, '');
  if (/^[a-z]+:/i.test(path)) return path;
  const parts = decoded(path).split('/');
  return `/${parts.filter((part) => !/^\.{0,2}$/.test(part)).join('/')}`;
}

/**
 * A browser's address of a file says nothing of its name, so the name stands behind it like the end of a path. The
 * address works as before.
 */
export const namedAddress = (address: string, name: string) =>
  address.startsWith('blob:') ? `${address}#/${encodeURIComponent(name)}` : address;

/** One path of parts that may or may not end in "/", as the download folder does. */
export const joinPath = (...parts: string[]) => parts.join('/').replace(/\/{2,}/g, '/');

/** The part after the last "/". */
export const getFileNameByPath = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** The part after the last "." of the file's name, as it is written; empty without one. */
export function getFileExtensionByPath(path: string) {
  const name = getFileNameByPath(path);
  return name.includes('.') ? name.slice(name.lastIndexOf('.') + 1) : '';
}

const withoutQuery = (url: string) => url.replace(/[?#].*/, '');

/** The extension of a file's address, whatever query follows it. */
export const getSuffix = (url: string) => getFileExtensionByPath(withoutQuery(url));

/** A name and its extension with the dot. "第1.2版" has none. */
function splitName(name: string) {
  const extension = /\.(?=\w*[a-z])\w{1,8}$/i.exec(name)?.[0] ?? '';
  return { stem: name.slice(0, name.length - extension.length), extension };
}

const longestStem = 70;

/** A foreign name as one path segment that every phone can store. */
export function safeName(name: string) {
  const { stem, extension } = splitName(decoded(name).replace(/[\\/:*?"<>|%#\p{Cc}]/gu, '_'));
  const clean = stem.replace(/^[.\s]+|[.\s]+$/g, '');
  return ([...clean].slice(0, longestStem).join('') || '文件') + extension;
}

/** A path whose last part may be a foreign name. */
export function safePath(path: string) {
  const plain = localPath(path);
  const name = getFileNameByPath(plain);
  return plain.slice(0, plain.length - name.length) + safeName(name);
}

/** A short text that differs between texts. */
function markOf(text: string) {
  let hash = 0;
  for (const character of text) hash = (Math.imul(hash, 31) + character.codePointAt(0)!) >>> 0;
  return hash.toString(36);
}

/** What follows the last dot of a name may belong to a number, such as "FM1021.A1". */
const isKind = (extension: string) =>
  /^\.(pdf|docx?|xlsx?|pptx?|wps|txt|csv|png|jpe?g|gif|webp|bmp|heic|zip|rar|mp4|mov)$/i.test(extension);

/**
 * The name under which the copy of a server's file is kept: its own, or that of its address, with an extension where
 * either has one. `id` tells files of the same name apart.
 */
export function copyName(url: string, name = '', id = '') {
  const ofAddress = safeName(getFileNameByPath(withoutQuery(url)));
  const { extension: kind } = splitName(ofAddress);
  const own = name ? safeName(name) : ofAddress;
  const { stem, extension } = splitName(own);
  const lacksKind = !extension || (isKind(kind) && !isKind(extension));
  return `${lacksKind ? own : stem}${id && `-${markOf(String(id))}`}${lacksKind ? kind : extension}`;
}
