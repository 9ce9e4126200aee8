import { disk } from '@/base/files/disk';
import { chosen } from '@/base/files/entry';
import { joinPath } from '@/base/files/localPath';
import { readJson } from '@/base/json';
import type { StorageKey } from '@/base/storage/keys';
import { readStorage, storedKeys, type StorageChange } from '@/base/storage/store';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** Which chosen files a draft names, by their folders. The draft itself may lie where nobody can look for it. */
    [key: `draftfiles_${string}`]: string[];
  }
}

const notes = 'draftfiles_';

/** The note of what files the text of a draft names; without one it names none. */
export function noteOf(draft: StorageKey, text = ''): StorageChange {
  const folders = Array.from(text.matchAll(/\/\.chosen\/([^/"]+)/g), ([, folder]) => folder!);
  return [`${notes}${draft}`, folders.length ? JSON.stringify(folders) : null];
}

/** An iPhone moves the app's folders with every update. */
export const whereFilesLie = (text: string) =>
  text.replace(/(file:\/\/)?\/[^":]*(?=\/\.chosen\/)/g, (_, scheme = '') => scheme + disk.documents);

const halfway = ['ImagePicker', 'ImageManipulator', 'DocumentPicker', 'Camera'];

/** Deletes what the phone made of pictures and files on their way into the app. */
export const clearHalfway = () =>
  Promise.all(halfway.map((folder) => disk.remove(joinPath(disk.cache, folder))));

/**
 * When the app starts, what the user once chose goes, but for what a draft still names. Where a note can't be read this
 * rejects, and all stays.
 */
export async function clearChosen() {
  const files = await disk.list(joinPath(disk.documents, chosen));
  const keys = (await storedKeys()).filter((key) => key.startsWith(notes)) as `${typeof notes}${string}`[];
  const named = await Promise.all(keys.map(readStorage));
  const kept = new Set(named.flatMap((text) => readJson<string[]>(text) ?? []));
  for (const { name, path } of files) if (!kept.has(name)) await disk.remove(path);
  await clearHalfway();
}
