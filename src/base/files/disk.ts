/*
 * Carries out the `Disk` contract on the phone with expo-file-system. Paths in any form pass
 * through `uriOf` on their way in, and entries leave with plain paths from `pathOf`. A write fills
 * a temporary file beside its target and moves it into place once complete, while `list` leaves
 * such files out by their ending.
 */
import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { unfinished, type Disk, type LocalEntry } from './entry';
import { localPath } from './localPath';

const uriOf = (address: string) => {
  const path = localPath(address);
  return path.startsWith('/') ? `file://${path.split('/').map(encodeURIComponent).join('/')}` : path;
};
const pathOf = ({ uri }: { uri: string }) => localPath(uri);
const fileAt = (path: string) => new File(uriOf(path));

function itemAt(path: string) {
  // A path does not tell a file from a folder, so both are tried; the result is undefined when
  // neither exists.
  const items = [fileAt(path), new Directory(uriOf(path))];
  return items.find((item) => item.exists);
}

const entryOf = (item: File | Directory): LocalEntry => ({
  name: item.name,
  path: pathOf(item),
  isDir: item instanceof Directory,
  size: item instanceof File ? item.size : 0,
  changed: (item instanceof File ? item.lastModified : item.info().modificationTime) ?? 0,
});

async function pour(content: ReadableStream<Uint8Array>, file: File) {
  const reader = content.getReader();
  const handle = file.open(FileMode.WriteOnly);
  try {
    // Handles one chunk at a time, so a large stream need not lie in memory whole.
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      handle.writeBytes(next.value);
    }
  } finally {
    handle.close();
  }
}

let writes = 0;

export const disk: Disk = {
  documents: pathOf(Paths.document),
  cache: pathOf(Paths.cache),

  async list(folder) {
    const directory = new Directory(uriOf(folder));
    const items = directory.exists ? directory.list() : [];
    return items.filter(({ name }) => !name.endsWith(unfinished)).map(entryOf);
  },

  async info(path) {
    try {
      const item = itemAt(path);
      return item && entryOf(item);
    } catch {
      // An address that is none of a file.
      return undefined;
    }
  },

  async write(path, content) {
    const target = fileAt(path);
    target.parentDirectory.create({ intermediates: true, idempotent: true });
    // The counter keeps two writes to the same path apart: the first write of a run, to
    // `/a/b.pdf`, fills `/a/b.pdf.1.part`.
    const part = fileAt(`${localPath(path)}.${++writes}${unfinished}`);
    try {
      part.create({ overwrite: true });
      if (content instanceof ReadableStream) await pour(content, part);
      else part.write(content);
      // Only here does an older file give way; a failure before this step leaves it as it was.
      await part.move(target, { overwrite: true });
    } catch (error) {
      if (part.exists) part.delete();
      throw error;
    }
  },

  async makeFolder(path) {
    new Directory(uriOf(path)).create({ intermediates: true, idempotent: true });
  },

  async read(path) {
    const file = fileAt(path);
    if (!file.exists) throw new Error('文件不存在');
    return file;
  },
  readText: (path) => fileAt(path).text(),
  readBase64: (path) => fileAt(path).base64(),

  async remove(path) {
    itemAt(path)?.delete();
  },

  address: async (path) => uriOf(path),
};
