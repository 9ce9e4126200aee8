import AsyncStorage from '@react-native-async-storage/async-storage';
import { readJson } from '../json';
import { openers } from '../nav/openers';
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

const keyOf = <Key extends string>(key: Key, user?: string | null) =>
  // It holds the same kind of record.
  `${key}_${user ?? ''}` as Key;

/** For what the tabs keep, which are everybody's: where the present user has his own. */
export const tabKey = async <Key extends string>(key: Key) => keyOf(key, await getAsyncStorage('uid'));

/** Who opened the screen in front. It stays his when his login has ended. */
const opener = async () => [...openers.values()].at(-1);

/**
 * Where the user of the screen in front has his own of what others have there, too. What a late answer writes to is found
 * before the request goes out: by then somebody else may have logged in.
 */
export async function ownKey<Key extends string>(key: Key) {
  const user = await opener();
  return user ? keyOf(key, user.uid) : tabKey(key);
}

/** The phone number of that user. */
export const ownPhone = async () => (await opener())?.phone ?? (await getAsyncStorage('phone')) ?? '';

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

/** The user's own record, at its `ownKey`. */
export const getOwn = async <K extends StorageKey>(key: K) => getRecord(await ownKey(key));

export const setOwn = async <K extends StorageKey>(key: K, record: StorageRecords[K]) =>
  setRecord(await ownKey(key), record);
