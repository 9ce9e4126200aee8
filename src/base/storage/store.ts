import AsyncStorage from '@react-native-async-storage/async-storage';
import { readJson } from '../json';
import { openers } from '../nav/openers';
import { failure, success } from '../outcome';
import { isEncrypted, type StorageKey, type StorageRecords } from './keys';
import { vault } from './vault';

/** Keys are lower-cased on every way in, so the case in which a screen spells one never matters. */
function place(key: string) {
  const name = key.toLowerCase();
  return { name, store: isEncrypted(name) ? vault : AsyncStorage };
}

/** What the phone has not written or deleted yet, or refuses to. It counts as done as long as the app runs. */
const unwritten = new Map<string, { text: string | null }>();

/** A text for a key, or null where it goes. */
export type StorageChange = [key: StorageKey, text: string | null];

/**
 * Changes what the user would lose: where this fails, whoever calls it tells him. The changes are written one after the
 * other, and none after one that the phone refuses, so that the next start never finds a later one alone.
 */
export async function saveInTurn(...changes: StorageChange[]) {
  const steps = changes.map(([key, text]) => ({ ...place(key), text }));
  for (const step of steps) unwritten.set(step.name, step);
  try {
    for (const { name, store, text } of steps) {
      await (text === null ? store.removeItem(name) : store.setItem(name, text));
    }
  } catch {
    return failure('未能保存到手机，请检查存储空间');
  }
  // A newer one may be on its way.
  for (const step of steps) if (unwritten.get(step.name) === step) unwritten.delete(step.name);
  return success(null);
}

/** What the ordinary storage holds, in lower case. Rejects when it can't be read. */
export const storedKeys = () => AsyncStorage.getAllKeys();

/** The stored text, or null when there is none. Rejects when it can't be read: nothing may take its place then. */
export async function readStorage(key: StorageKey): Promise<string | null> {
  const { name, store } = place(key);
  const newest = unwritten.get(name);
  return newest ? newest.text : store.getItem(name);
}

/** The stored text, or null when there is none or it can't be read. */
export const getAsyncStorage = (key: StorageKey) => readStorage(key).catch(() => null);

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

/** Remembers what nobody would miss at the next start, as `setRecord` and `setOwn` do: it never fails. */
export const setStorage = async (key: StorageKey, value: string) => void (await saveInTurn([key, value]));

export const removeStorage = async (key: StorageKey) => void (await saveInTurn([key, null]));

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
