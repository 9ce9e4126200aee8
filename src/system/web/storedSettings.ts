import { isSecret, type StorageKey } from '@/base/storage/keys';
import { getAsyncStorage, ownKey, setStorage } from '@/base/storage/store';

/** Who the phone is, and records with addresses that the app sends tokens and passwords to. */
const trusted = /^(m?utdid|native_.*|maincfg|(maindata_|myindex|scrollmsgurls).*)$/;

/** What a page reads of the app's store: the value that a stored text stands for, of this user first. Never a login. */
export async function readSetting(key: unknown): Promise<unknown> {
  const name = String(key).toLowerCase();
  const read = async (place: string) => (isSecret(name) ? null : getAsyncStorage(place as StorageKey));
  const text = (await read(await ownKey(name))) ?? (await read(name));
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return text;
  }
}

/** Keeps a value for the pages, but nothing that the app itself relies on. */
export async function writeSetting(key: unknown, value: unknown = '') {
  const name = String(key).toLowerCase();
  if (isSecret(name) || trusted.test(name)) return;
  await setStorage(name as StorageKey, typeof value === 'string' ? value : JSON.stringify(value));
}
