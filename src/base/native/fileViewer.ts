import { File, Paths } from 'expo-file-system';
import * as IntentLauncher from 'expo-intent-launcher';
import * as Print from 'expo-print';
import * as Sharing from 'expo-sharing';
import { isIOS } from '../constStr';
import { disk } from '../files/disk';
import { getFileExtensionByPath } from '../files/localPath';
import { tell } from '../tell';
import type { FileViewerBridge } from './bridge';

/** An intent flag: the viewer may read the file. */
const mayRead = 0x00000001;

/** The launcher waits for one activity to end before it starts another, and some phones never tell it. */
const isBusy = (reason: unknown) => Object(reason).code === 'E_ACTIVITY_ALREADY_STARTED';

/** By the extension alone: the phone finds no type for a name with Chinese characters. */
const typeOf = (extension: string) => new File(Paths.cache, `file.${extension}`).type || '*/*';

async function openFile(path: string, extension = getFileExtensionByPath(path)) {
  const file = new File(await disk.address(path));
  if (!file.exists) return tell('文件不存在');
  const type = typeOf(extension);
  const share = () => Sharing.shareAsync(file.uri, { mimeType: type });
  const view = () =>
    IntentLauncher.startActivityAsync('android.intent.action.VIEW', {
      data: file.contentUri,
      type,
      flags: mayRead,
    }).catch((reason) => (isBusy(reason) ? share() : Promise.reject(reason)));
  try {
    await (isIOS ? share() : view());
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
