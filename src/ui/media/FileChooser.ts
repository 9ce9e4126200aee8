import { getDocumentAsync } from 'expo-document-picker';
import { isIOS } from '@/base/constStr';
import { getFileExtensionByPath } from '@/base/files/localPath';
import { Toast } from '../Toast';
import { chosenFile } from './chosenFile';
import { underCover } from './underCover';

/** What the names of files match, or a list of extensions that are refused. */
export type FileFilter = RegExp | string | readonly string[];

interface FileQuestion {
  /** The phone's chooser has a title of its own, and begins where the user was last. */
  title?: string;
  path?: string;
  filter?: FileFilter;
  /** Gets the path, with "file://" on Android and without it on iOS. */
  onDone(path: string): void;
  onCancel?(): void;
}

function allows(filter: FileFilter, name: string) {
  if (typeof filter === 'string' || filter instanceof RegExp) return new RegExp(filter).test(name);
  const extension = getFileExtensionByPath(name).toLowerCase();
  return !filter.some((refused) => refused.replace('.', '').toLowerCase() === extension);
}

async function choose(filter: FileFilter = []) {
  // Android would copy it before anything else happens, and the app would stand still.
  const { assets } = await getDocumentAsync({ base64: false, copyToCacheDirectory: isIOS });
  const file = assets?.[0];
  if (!file) return undefined;
  if (!allows(filter, file.name)) return Toast.show('不支持此类文件');
  const uri = await chosenFile(file);
  return isIOS ? uri.replace('file://', '') : uri;
}

/** The phone's own chooser for one file, wherever the user keeps it. */
export const FileChooser = {
  Show({ filter, onDone, onCancel }: FileQuestion) {
    underCover(choose(filter)).then(
      (path) => (path ? onDone(path) : onCancel?.()),
      () => Toast.show('文件选择失败'),
    );
  },
};
