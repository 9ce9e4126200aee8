/** What the app uses of the browser's folders. */
export interface Folder {
  kind: 'directory';
  name: string;
  values(): AsyncIterable<Folder | FileHandle>;
  getDirectoryHandle(name: string, options?: { create?: boolean }): Promise<Folder>;
  getFileHandle(name: string, options?: { create?: boolean }): Promise<FileHandle>;
  removeEntry(name: string, options?: { recursive?: boolean }): Promise<void>;
}

export interface FileHandle {
  kind: 'file';
  name: string;
  getFile(): Promise<File>;
  /** Nothing changes before the stream is closed. */
  createWritable(): Promise<WritableStream<Uint8Array>>;
  /** Renames it within its folder, over a file of that name. */
  move(name: string): Promise<void>;
}

/** Folders that last as long as the page: for tests, and where the browser keeps none. */
export function memoryFolder(folderName = ''): Folder {
  // Files and folders share one map, so a name stands for one or the other, as on a disk.
  const items = new Map<string, Folder | FileHandle>();

  // Finds an item, or makes it when `make` is given. The error names are those that `ifThere` in
  // `disk.web.ts` looks for, so they must stay in step with it.
  function get<Kind extends 'file' | 'directory'>(
    name: string,
    kind: Kind,
    make?: () => Folder | FileHandle,
  ) {
    // An existing item wins: `make` runs only when the name is free, so asking with `create` keeps
    // the content.
    const item = items.get(name) ?? make?.();
    if (item?.kind !== kind) throw new DOMException(name, item ? 'TypeMismatchError' : 'NotFoundError');
    // Comes after the check of the kind, so a failed request stores nothing.
    items.set(name, item);
    return item as Extract<Folder | FileHandle, { kind: Kind }>;
  }

  function memoryFile(name: string): FileHandle {
    let content = new File([], name);
    const file: FileHandle = {
      kind: 'file',
      name,
      getFile: async () => content,
      async createWritable() {
        // Each stream starts with no chunks, so closing it replaces the old content and does not
        // add to it.
        const chunks: BlobPart[] = [];
        return new WritableStream<Uint8Array<ArrayBuffer>>({
          write: (chunk) => void chunks.push(chunk),
          close: () => void (content = new File(chunks, file.name)),
        }) as WritableStream<Uint8Array>;
      },
      async move(newName) {
        // The old key must go while `file.name` still holds it. The last step then puts this file
        // over one that has the new name.
        items.delete(file.name);
        file.name = newName;
        // The name of a `File` can't be changed, so the content is wrapped in a new one.
        content = new File([content], newName);
        items.set(newName, file);
      },
    };
    return file;
  }

  return {
    kind: 'directory',
    name: folderName,
    async *values() {
      // Goes through a copy, because the caller waits between items and the map may change
      // meanwhile.
      yield* [...items.values()];
    },
    getDirectoryHandle: async (name, { create } = {}) =>
      get(name, 'directory', create ? () => memoryFolder(name) : undefined),
    getFileHandle: async (name, { create } = {}) =>
      get(name, 'file', create ? () => memoryFile(name) : undefined),
    async removeEntry(name) {
      // `delete` answers false for an unknown name. A folder goes with its content, whatever
      // `recursive` says, as its items live in its own map.
      if (!items.delete(name)) throw new DOMException(name, 'NotFoundError');
    },
  };
}
