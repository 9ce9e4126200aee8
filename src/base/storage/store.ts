import AsyncStorage from '@react-native-async-storage/async-storage';
import { readJson } from '../json';
import { isEncrypted, type StorageKey, type StorageRecords } from './keys';
import { vault } from './vault';

/** Keys are lower-cased on every way in, so the case in which a screen spells one never matters. */
function place(key: string) {
  const name = key.toLowerCase();
  return { name, store: isEncrypted(name) ? vault : AsyncStorage };
}

/** What the ordinary storage holds, in lower case. */
export const storedKeys = () => AsyncStorage.getAllKeys().catch((): readonly string[] => []);

/** The stored text, or null when there is none or it can't be read. */
export async function getAsyncStorage(key: StorageKey): Promise<string | null> {
  const { name, store } = place(key);
  try {
    return await store.getItem(name);
  } catch {
    return null;
  }
}

/**
 * Where the present user has his own of what others have there, too: `getRecord(await ownKey('kuaidi'))`. Found before a
 * request goes out, it keeps the late reply from whoever has logged in meanwhile.
 */
export const ownKey = async <Key extends string>(key: Key) =>
  // It holds the same kind of record.
  `${key}_${(await getAsyncStorage('uid')) ?? ''}` as Key;

export function getStorage(key: StorageKey, callback: (value: string | null) => void) {
  void getAsyncStorage(key).then(callback);
}

/** Callers that read the value back at once wait for the write. */
export async function setStorage(key: StorageKey, value: string): Promise<void> {
  const { name, store } = place(key);
  await store.setItem(name, value);
}

export async function removeStorage(key: StorageKey): Promise<void> {
  const { name, store } = place(key);
  await store.removeItem(name).catch(() => undefined);
}

/** A record kept as JSON text; null when there is none or the text is broken. */
export async function getRecord<K extends StorageKey>(key: K): Promise<StorageRecords[K] | null> {
  return readJson(await getAsyncStorage(key)) ?? null;
}

export const setRecord = <K extends StorageKey>(key: K, record: StorageRecords[K]) =>
  setStorage(key, JSON.stringify(record));
