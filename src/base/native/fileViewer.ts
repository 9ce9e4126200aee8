import { File, Paths } from 'expo-file-system';
import * as IntentLauncher from 'expo-intent-launcher';
import * as Print from 'expo-print';
import * as Sharing from 'expo-sharing';
import { isIOS } from '../constStr';
import { disk } from '../files/disk';
import { getFileExtensionByPath } from '../files/localPath';
import { tell } from '../tell';
import type { FileViewerBridge } from './bridge';

/**
 * Intent flags: the viewer may read the file, and runs as a task of its own, because the launcher refuses every other
 * activity while it waits for one to end.
 */
const flags = 0x00000001 | 0x10000000;

/** By the extension alone: the phone finds no type for a name with Chinese characters. */
const typeOf = (extension: string) => new File(Paths.cache, `file.${extension}`).type || '*/*';

async function openFile(path: string, extension = getFileExtensionByPath(path)) {
  const file = new File(await disk.address(path));
  if (!file.exists) return tell('文件不存在');
  try {
    if (isIOS) return await Sharing.shareAsync(file.uri);
    await IntentLauncher.startActivityAsync('android.intent.action.VIEW', {
      data: file.contentUri,
      type: typeOf(extension),
      flags,
    });
  } catch {
    tell('没有可以打开此文件的应用');
  }
}

async function printPdf(path: string) {
  try {
    await Print.printAsync({ uri: await disk.address(path) });
  } catch {
    // iOS calls it a failure when the user changes his mind.
    if (!isIOS) tell('打印失败');
  }
}

export const fileViewer: FileViewerBridge = {
  openFile: (path, extension) => void openFile(path, extension),
  printPdf: (path) => void printPdf(path),
};
