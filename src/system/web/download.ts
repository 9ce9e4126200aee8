import { getDownloadPath } from '@/base/files/downloadFolder';
import { copyName, joinPath } from '@/base/files/localPath';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { doDownload, getFileIcon } from '@/base/tools/files';
import type { Command } from './PageHost';

/** Downloads a file and opens or prints it. Pictures go to the photo album and stay there. */
export const download: Command = async ({ url, fileName, params, isPrint, printParams }, page) => {
  if (!isDataValid(url)) return page.tell('下载地址有误！');
  const path = joinPath(getDownloadPath(), copyName(url, fileName));
  const options = { ...params, onProgress: page.progress };
  const file = await page.during(doDownload(url, path, options), isPrint ? '处理中' : '下载中');
  if (!file.ok) return page.tell(`下载失败${file.text.replace(/^下载失败/, '')}`);

  const isPicture = getFileIcon(file.data) === 'png';
  if (isPrint && !isPicture) return PluginList.printPdf(file.data, printParams);
  page.tell('下载成功');
  if (!isPicture) PluginList.openFile(file.data);
};
