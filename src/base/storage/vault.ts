import * as SecureStore from 'expo-secure-store';

/** The phone's secure storage, with the calls of the ordinary store. */
export const vault = {
  getItem: (key: string) => SecureStore.getItemAsync(key),
  setItem: (key: string, value: string) => SecureStore.setItemAsync(key, value),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key),
};
