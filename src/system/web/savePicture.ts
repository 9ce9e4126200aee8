import { saveToAlbum } from '@/base/files/album';
import { disk } from '@/base/files/disk';
import { getFileExtensionByPath, joinPath, safeName } from '@/base/files/localPath';
import { base64decode } from '@/base/tools/base64';
import type { Command } from './PageHost';

const nameOf = (fileName?: string) => {
  const name = safeName(fileName || `screenshot_${Date.now()}`);
  return /^(jpe?g|png)$/i.test(getFileExtensionByPath(name)) ? name : `${name}.png`;
};

const failed = (what: string) => (error: Error) => {
  throw new Error(what + (error.message ?? ''));
};

/** Saves a picture that the page drew to the photo album. */
export const savePicture: Command = async ({ base64Data, fileName, share }, page) => {
  if (!base64Data) return page.tell('内容为空！');
  const path = joinPath(disk.cache, nameOf(fileName));
  const write = async () =>
    disk.write(path, base64decode(base64Data.replace(/data:image\/[\w.+-]+;base64,/g, '')));
  await write().catch(failed('保存失败！'));
  const imagePath = await saveToAlbum(path)
    .catch(failed('相册保存失败'))
    .finally(() => disk.remove(path).catch(() => undefined));
  page.tell('保存成功');
  if (share) page.openSharePanel({ title: '', imagePath });
};
