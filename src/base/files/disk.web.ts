/*
 * Carries out the `Disk` contract in the browser, on its private file system or, where that can't
 * be used, on folders in memory. Both offer the same handles, so everything past `root` works
 * alike. Paths are walked folder by folder from there, while addresses such as `blob:` skip the
 * folders and are fetched. Writes go to a temporary file that is renamed at the end.
 */
import { unfinished, type Disk, type LocalEntry } from './entry';
import { decoded, getFileNameByPath, joinPath, localPath, namedAddress } from './localPath';
import { memoryFolder, type Folder, type FileHandle } from './memoryFolder';

/** Browsers give pages real folders of their own, but only on a safe address and not in every version. */
const keepsFiles =
  typeof FileSystemFileHandle !== 'undefined' && 'createWritable' in FileSystemFileHandle.prototype;
/**
 * One tree for the whole page: a new one for each call would forget the files written before.
 */
const memory = memoryFolder();
const root = async () =>
  keepsFiles ? ((await navigator.storage.getDirectory()) as unknown as Folder) : memory;

/** Nothing instead of the failure of something that is not there. */
const ifThere = <T>(item: Promise<T>) =>
  item.catch((error: Error) => {
    // TypeMismatch counts as missing too: it comes when a file stands where the path needs a
    // folder, or the reverse.
    if (/NotFound|TypeMismatch/.test(error.name)) return undefined;
    throw error;
  });

async function folderAt(path: string, create = false) {
  let folder = await root();
  // The leading slash gives an empty first part, which the filter drops; `/` alone therefore gives
  // the root itself.
  for (const name of localPath(path).split('/').filter(Boolean)) {
    folder = await folder.getDirectoryHandle(name, { create });
  }
  return folder;
}

/** The folder that holds `path`, and the name there. */
async function placeOf(path: string, create = false) {
  const plain = localPath(path);
  const name = getFileNameByPath(plain);
  // `/cache/a.pdf` splits into the folder `/cache/` and the name `a.pdf`.
  return { folder: await folderAt(plain.slice(0, -name.length), create), name };
}

async function entryOf(item: Folder | FileHandle, path: string): Promise<LocalEntry> {
  if (item.kind === 'directory') return { name: item.name, path, isDir: true, size: 0, changed: 0 };
  const { size, lastModified } = await item.getFile();
  return { name: item.name, path, isDir: false, size, changed: lastModified };
}

/** A file that the user picked has an address and no path; see `namedAddress`. */
const isAddress = (path: string) => !localPath(path).startsWith('/');

async function read(path: string): Promise<Blob> {
  if (isAddress(path)) return (await fetch(localPath(path))).blob();
  const { folder, name } = await placeOf(path);
  return (await folder.getFileHandle(name)).getFile();
}

async function entryAt(path: string): Promise<LocalEntry> {
  const plain = localPath(path);
  if (isAddress(path)) {
    const { size } = await read(path);
    return { name: decoded(getFileNameByPath(plain)), path: plain, isDir: false, size, changed: 0 };
  }
  const { folder, name } = await placeOf(path);
  // Asking for a file fails on a folder, so the folder is tried second. If nothing is there this
  // fails as well, and `info` turns that into undefined.
  const item = await folder.getFileHandle(name).catch(() => folder.getDirectoryHandle(name));
  return entryOf(item, plain);
}

let writes = 0;

export const disk: Disk = {
  documents: '/documents',
  cache: '/cache',

  async list(path) {
    const folder = await ifThere(folderAt(path));
    const entries: LocalEntry[] = [];
    // A missing folder gives undefined above, and the empty array then makes the list empty.
    for await (const item of folder?.values() ?? []) {
      if (!item.name.endsWith(unfinished)) {
        entries.push(await entryOf(item, joinPath(localPath(path), item.name)));
      }
    }
    return entries;
  },

  info: (path) => entryAt(path).catch(() => undefined),

  async write(path, content) {
    const { folder, name } = await placeOf(path, true);
    const part = await folder.getFileHandle(`${name}.${++writes}${unfinished}`, { create: true });
    try {
      // `Response` turns text, bytes or a stream into one kind of stream. `pipeTo` closes the file
      // at its end, and only that makes the content count, so the rename has to wait for it.
      await new Response(content).body!.pipeTo(await part.createWritable());
      await part.move(name);
    } catch (error) {
      // A failed clean-up is swallowed so that the caller gets the error that stopped the write.
      await folder.removeEntry(part.name).catch(() => undefined);
      throw error;
    }
  },

  async makeFolder(path) {
    await folderAt(path, true);
  },

  read,
  readText: async (path) => (await read(path)).text(),
  async readBase64(path) {
    const reader = new FileReader();
    reader.readAsDataURL(await read(path));
    // The handlers are set in the same turn in which reading starts, so neither event can come
    // before them.
    await new Promise((done, fail) => Object.assign(reader, { onload: done, onerror: fail }));
    // The result is a data URL; the Base64 text stands after its comma. Without a comma the answer
    // is empty.
    return String(reader.result).split(',')[1] ?? '';
  },

  async remove(path) {
    const place = await ifThere(placeOf(path));
    // Without a parent folder `place` is undefined, nothing is removed and the call still
    // succeeds.
    await ifThere(Promise.resolve(place?.folder.removeEntry(place.name, { recursive: true })));
  },

  async address(path) {
    if (isAddress(path)) return localPath(path);
    // The name goes behind the object URL, as in `blob:…#/a%20b.pdf`, so that code which takes the
    // part after the last slash finds it.
    return namedAddress(URL.createObjectURL(await read(path)), getFileNameByPath(localPath(path)));
  },
};
