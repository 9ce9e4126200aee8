import * as SecureStore from 'expo-secure-store';
import { emitEvent } from '../events';

/** What was read once: the phone takes its time to decrypt, and every request wants a token. */
const known = new Map<string, string | null>();

/** Some phones refuse now and then, others always. */
function refused(reason: unknown): never {
  emitEvent('codeFailed', reason);
  throw reason;
}

const read = (key: string) => SecureStore.getItemAsync(key).catch(() => SecureStore.getItemAsync(key));

/** The phone's secure storage, with the calls of the ordinary store. */
export const vault = {
  async getItem(key: string) {
    const value = known.has(key) ? known.get(key)! : await read(key);
    // A newer one may have been written meanwhile.
    if (!known.has(key)) known.set(key, value);
    return known.get(key)!;
  },
  async setItem(key: string, value: string) {
    known.set(key, value);
    await SecureStore.setItemAsync(key, value).catch(refused);
  },
  async removeItem(key: string) {
    known.set(key, null);
    await SecureStore.deleteItemAsync(key).catch(refused);
  },
};
