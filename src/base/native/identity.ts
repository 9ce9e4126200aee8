import { getRandomBytes } from 'expo-crypto';
import { getAsyncStorage, setStorage } from '../storage/store';
import type { IdentityBridge } from './bridge';

declare module '../storage/keys' {
  interface StorageRecords {
    utdid: string;
    [key: `native_${string}`]: string;
  }
}

async function madeOnce() {
  const known = await getAsyncStorage('utdid');
  if (known) return known;
  const id = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  await setStorage('utdid', id);
  return id;
}

let id: Promise<string> | undefined;

export const identity: IdentityBridge = {
  getUtdId: (callback) => void (id ??= madeOnce()).then(callback),
  getLocalStorage: (key, callback) =>
    void getAsyncStorage(`native_${key}`).then((text) => callback(text ?? '')),
  setLocalStorage: (key, text) => void setStorage(`native_${key}`, text),
};
