import { isIOS } from '../constStr';
import { isDataValid } from '../isDataValid';
import { PluginList } from '../native/PluginList';
import { disk } from './disk';
import { joinPath } from './localPath';

/** A folder that the phone's own file manager shows. Only the native module of the maker knows one. */
export const sharedFolder = () =>
  [PluginList.ExternalStorageDirectory, PluginList.DOWNLOADS_PATH].find(isDataValid);

/**
 * The folder of the app's downloads, ending in "/". It is made when it is missing, and nobody has to wait for that:
 * whatever writes a file makes the folders that it needs.
 */
export function getDownloadPath(callback?: (folder: string) => void) {
  const folder = isIOS
    ? joinPath(disk.documents, '/')
    : joinPath(sharedFolder() ?? disk.documents, '/柘岭掌册/');
  disk.makeFolder(folder).catch(() => undefined);
  callback?.(folder);
  return folder;
}
