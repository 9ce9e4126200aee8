import { Format, isIOS } from '../constStr';
import { saveToAlbum } from '../files/album';
import { disk } from '../files/disk';
import { getDownloadPath } from '../files/downloadFolder';
import {
  copyName,
  decoded,
  getFileExtensionByPath,
  getFileNameByPath,
  getSuffix,
  joinPath,
  safeName,
  safePath,
} from '../files/localPath';
import { transfer, type TransferOptions } from '../files/transfer';
import { PluginList } from '../native/PluginList';
import { failure, pending } from '../outcome';
import type { FileRef } from '../records';
import { base64decode } from './base64';
import { getAndroidPermission } from './permissions';

export { getDownloadPath, getFileExtensionByPath, getFileNameByPath, getSuffix };

export const isBase64Img = (value: unknown) =>
  typeof value === 'string' && /^data:image\/[\w.+-]+;base64,/.test(value);

const icons = new Map(
  Object.entries({
    png: ['png', 'jpg', 'jpeg'],
    icon_excel: ['xls', 'xlsx'],
    icon_word: ['doc', 'docx'],
    icon_pdf: ['pdf'],
    icon_ppt: ['ppt', 'pptx'],
    icon_txt: ['txt'],
    icon_ys: ['zip', 'rar'],
  }).flatMap(([icon, extensions]) => extensions.map((extension) => [extension, icon])),
);

/** The name of the picture that stands for a file; "png" for every picture. */
export const getFileIcon = (path = '') =>
  isBase64Img(path) ? 'png' : (icons.get(getFileExtensionByPath(path).toLowerCase()) ?? 'icon_wz');

/** 512B, 1.50KB, 1MB */
export function formatFileSize(bytes: number | string) {
  const units = ['B', 'KB', 'MB', 'GB'];
  const power = Math.min(Math.floor(Math.log2(Math.max(Number(bytes), 1)) / 10), units.length - 1);
  return (Number(bytes) / 1024 ** power).toFixed(2).replace('.00', '') + units[power];
}

/** File names travel percent-encoded. */
export const decodeFileName = <File extends Partial<FileRef>>(files: File[]): File[] =>
  files.map((file) =>
    file.originalFilename ? { ...file, originalFilename: decoded(file.originalFilename) } : file,
  );

/** The same picture, scaled to a width by the object storage. */
export const getOSSThumbnail = (url: string, width: number) =>
  url && `${url}${url.includes('?') ? '&' : '?'}x-oss-process=image/resize,w_${width}`;

/** Why the app may not write to the shared folders of the phone; empty when it may. */
async function refusedAccess() {
  if (isIOS) return '';
  if (!(await PluginList.checkManagePermission())) return '请授予文件管理权限';
  return new Promise<string>((answer) =>
    getAndroidPermission(
      'android.permission.WRITE_EXTERNAL_STORAGE',
      () => answer(''),
      () => answer('需要您开启存储权限'),
    ),
  );
}

const defaultPath = (url: string) =>
  joinPath(getDownloadPath(), copyName(url, '', url.includes('?') ? url : ''));

/**
 * Downloads a file and gives the path where it lies; without a wish it gets the name of its address in the download
 * folder. Pictures go to the photo album as well.
 */
export const doDownload = (url: string, path = '', options?: TransferOptions) =>
  pending<string>(async (signal) => {
    const refusal = await refusedAccess();
    if (refusal) return failure(refusal);
    const outcome = await transfer(url, path ? safePath(path) : defaultPath(url), {
      signal,
      ...options,
    });
    if (outcome.ok && ['', 'jpg', 'png', 'jpeg'].includes(getFileExtensionByPath(outcome.data))) {
      // The file is there, whether or not the album takes it.
      await saveToAlbum(outcome.data).catch(() => undefined);
    }
    return outcome;
  });

async function savePicture(url: string, fileName: string) {
  const isData = isBase64Img(url);
  if (!isData && !/^https?:\/\//.test(url)) return saveToAlbum(url);

  const name = fileName ? safeName(fileName) : Format(new Date(), 'yyyyMMddhhmmss');
  const copy = joinPath(disk.cache, `${name}.png`);
  if (isData) await disk.write(copy, base64decode(url.slice(url.indexOf(',') + 1)));
  else {
    const outcome = await transfer(url, copy);
    if (!outcome.ok) throw new Error(outcome.text);
  }
  return saveToAlbum(copy).finally(() => disk.remove(copy));
}

/** Saves a picture, by its web address, local path or data, to the photo album. `onSuccess` gets its address there. */
export function saveImgToCamera(
  url: string,
  fileName = '',
  onSuccess: (address: string) => void = () => {},
  onError: (text: string) => void = () => {},
) {
  if (!url) return onError('图片地址错误');
  savePicture(url, fileName).then(onSuccess, (error: Error) => onError(error.message));
}
