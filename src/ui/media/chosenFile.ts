import type { DocumentPickerAsset } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';
import { isIOS } from '@/base/constStr';
import { placeOfCopy } from '@/base/files/namedFile';

/**
 * The address of a copy of a chosen file, which ends in its name. The same file always lies in the same place, and another
 * one of its name in another.
 */
export async function chosenFile({ uri, name, size, lastModified }: DocumentPickerAsset) {
  const file = await placeOfCopy(name, `${size}-${lastModified}`);
  const chosen = new File(uri);
  // An iPhone has made a copy already. Android names the user's own file, which stays where it is.
  await (isIOS ? chosen.move(file, { overwrite: true }) : chosen.copy(file, { overwrite: true }));
  // Where another app hands out a pipe, that copy has as many bytes as the pipe claims to have: none.
  if (file.size === 0) await copyAsync({ from: uri, to: file.uri });
  if (file.size === 0) throw new Error('An empty file');
  return file.uri;
}
