import { isIOS } from '../constStr';
import { isDataValid } from '../isDataValid';
import { PluginList } from '../native/PluginList';
import { disk } from './disk';
import { joinPath } from './localPath';

/**
 * The folder of the app's downloads, ending in "/". It is made when it is missing, and nobody has to wait for that:
 * whatever writes a file makes the folders that it needs.
 */
export function getDownloadPath(callback?: (folder: string) => void) {
  const shared = [PluginList.ExternalStorageDirectory, PluginList.DOWNLOADS_PATH].find(isDataValid);
  const folder = isIOS ? joinPath(disk.documents, '/') : joinPath(shared ?? disk.documents, '/柘岭掌册/');
  disk.makeFolder(folder).catch(() => undefined);
  callback?.(folder);
  return folder;
}
