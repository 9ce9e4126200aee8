import { File } from 'expo-file-system';
import { disk } from './disk';
import { chosen } from './entry';
import { getFileNameByPath, joinPath, safeName } from './localPath';

/** Where a copy of a chosen file can have its own name; `mark` tells it from others of that name. */
export async function placeOfCopy(name: string, mark: string) {
  const file = new File(await disk.address(joinPath(disk.documents, chosen, mark, safeName(name))));
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  return file;
}

/** The album and the camera give files random names; their address then ends in the own one. */
export async function namedFile(uri: string, name: string) {
  const file = await placeOfCopy(name, getFileNameByPath(uri));
  await new File(uri).move(file, { overwrite: true });
  return file.uri;
}
