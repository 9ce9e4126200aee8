import { getDocumentAsync } from 'expo-document-picker';
import { isIOS } from '@/base/constStr';
import { Toast } from '../Toast';
import { chosenFile } from './chosenFile';

interface FileQuestion {
  /** Which names may be chosen. */
  filter?: RegExp;
  /** Gets the path, with "file://" on Android and without it on iOS. */
  onDone(path: string): void;
  onCancel?(): void;
}

async function choose(filter = /^/) {
  const { assets } = await getDocumentAsync({ base64: false });
  const file = assets?.[0];
  if (!file) return undefined;
  if (!filter.test(file.name)) return Toast.show('不支持此类文件');
  const uri = await chosenFile(file);
  return isIOS ? uri.replace('file://', '') : uri;
}

/** The phone's own chooser for one file, wherever the user keeps it. */
export const FileChooser = {
  Show({ filter, onDone, onCancel }: FileQuestion) {
    choose(filter).then(
      (path) => (path ? onDone(path) : onCancel?.()),
      () => Toast.show('文件选择失败'),
    );
  },
};
