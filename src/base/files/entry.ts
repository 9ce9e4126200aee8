/** A file or folder on the phone. */
export interface LocalEntry {
  name: string;
  path: string;
  isDir: boolean;
  /** In bytes; 0 for a folder. */
  size: number;
  /** Last change, in milliseconds. */
  changed: number;
}

export type FileContent = string | Uint8Array<ArrayBuffer> | ReadableStream<Uint8Array>;

/**
 * The files of the phone; in the browser its private storage. Paths may come in any form that `localPath` reads.
 * Whatever can't be done rejects.
 */
export interface Disk {
  /** Kept until the user deletes it. */
  documents: string;
  /** The system may clear it. */
  cache: string;
  /** Files and folders of a folder; nothing of one that is not there. */
  list(folder: string): Promise<LocalEntry[]>;
  /** Nothing when there is no such file or folder, or none that the app may see. Never rejects. */
  info(path: string): Promise<LocalEntry | undefined>;
  /** Writes the whole content or nothing, in the place of an older file. Missing folders are made. */
  write(path: string, content: FileContent): Promise<void>;
  makeFolder(path: string): Promise<void>;
  read(path: string): Promise<Blob>;
  readText(path: string): Promise<string>;
  /** The content as Base64. */
  readBase64(path: string): Promise<string>;
  /** A folder goes with all that is in it. What is not there is no failure. */
  remove(path: string): Promise<void>;
  /** An address for pictures, players and web views. */
  address(path: string): Promise<string>;
}

/** The folder of what the user chose for his forms. No cleaner empties it, as it does the cache. */
export const chosen = '.chosen';

/** A file that is still being written. Lists leave it out. */
export const unfinished = '.part';
