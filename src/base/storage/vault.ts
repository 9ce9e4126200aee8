import * as SecureStore from 'expo-secure-store';

/** What was read once: the phone takes its time to decrypt, and every request wants a token. */
const known = new Map<string, string | null>();

/** The phone's secure storage, with the calls of the ordinary store. */
export const vault = {
  async getItem(key: string) {
    const value = known.has(key) ? known.get(key)! : await SecureStore.getItemAsync(key);
    // A newer one may have been written meanwhile.
    if (!known.has(key)) known.set(key, value);
    return known.get(key)!;
  },
  async setItem(key: string, value: string) {
    await SecureStore.setItemAsync(key, value);
    known.set(key, value);
  },
  async removeItem(key: string) {
    await SecureStore.deleteItemAsync(key);
    known.set(key, null);
  },
};
