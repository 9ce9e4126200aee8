import type { DocumentPickerAsset } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { disk } from '@/base/files/disk';
import { joinPath, safeName } from '@/base/files/localPath';

/**
 * The address of a chosen file, which ends in its name. The phone hands out a copy under a random name; here the same
 * file always lies in the same place, and another one of its name in another.
 */
export async function chosenFile({ uri, name, size, lastModified }: DocumentPickerAsset) {
  const folder = joinPath(disk.cache, 'chosen', `${size}-${lastModified}`);
  const file = new File(await disk.address(joinPath(folder, safeName(name))));
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  await new File(uri).move(file, { overwrite: true });
  return file.uri;
}
