import { isSecret, type StorageKey } from '@/base/storage/keys';
import { getAsyncStorage, ownKey, setStorage } from '@/base/storage/store';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user: what the pages keep. The app itself reads none of it. */
    [key: `webPage_${string}`]: unknown;
  }
}

const keyOf = (name: string) => ownKey(`webPage_${name}`);

/** Who the phone is, and records with addresses that the app sends tokens and passwords to. */
const trusted = /^(m?utdid|native_.*|maincfg|(maindata_|myindex|scrollmsgurls).*)$/;

/**
 * What a page reads: the value that a stored text stands for. What the pages have kept for this user comes first, then
 * what the app has of him, then what is everybody's. Never a login.
 */
export async function readSetting(key: unknown): Promise<unknown> {
  const name = String(key).toLowerCase();
  const read = async (place: string) => (isSecret(name) ? null : getAsyncStorage(place as StorageKey));
  const text = (await read(await keyOf(name))) ?? (await read(await ownKey(name))) ?? (await read(name));
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return text;
  }
}

/** Keeps a value for the pages of this user, but none under a name that the app itself relies on. */
export async function writeSetting(key: unknown, value: unknown = '') {
  const name = String(key).toLowerCase();
  if (isSecret(name) || trusted.test(name)) return;
  await setStorage(await keyOf(name), typeof value === 'string' ? value : JSON.stringify(value));
}
