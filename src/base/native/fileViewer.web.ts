import { disk } from '../files/disk';
import { getFileExtensionByPath, getFileNameByPath, localPath } from '../files/localPath';
import { tell } from '../tell';
import type { FileViewerBridge } from './bridge';

const shownByBrowsers = /^(pdf|png|jpe?g|gif|webp|mp[34])$/i;

/** What a browser can't show it saves among the user's downloads, from where other apps open it. */
async function openFile(path: string, extension = getFileExtensionByPath(path)) {
  const address = await disk.address(path);
  if (shownByBrowsers.test(extension) && window.open(address)) return;
  const link = document.createElement('a');
  link.href = address;
  link.download = getFileNameByPath(localPath(path));
  link.click();
}

async function printPdf(path: string) {
  const frame = document.createElement('iframe');
  frame.style.display = 'none';
  frame.src = await disk.address(path);
  frame.onload = () => frame.contentWindow?.print();
  document.body.append(frame);
}

const missing = () => tell('文件不存在');

export const fileViewer: FileViewerBridge = {
  openFile: (path, extension) => void openFile(path, extension).catch(missing),
  printPdf: (path) => void printPdf(path).catch(missing),
};
