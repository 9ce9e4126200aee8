import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { onEvent } from '@/base/events';
import {
  getAsyncStorage,
  getRecord,
  ownKey,
  removeStorage,
  setRecord,
  setStorage,
} from '@/base/storage/store';

test('what tells of a login or of an identity card lies in the secure storage alone', async () => {
  await setStorage('uid', '5');
  const draft = await ownKey('saleParadigm3' as const);
  await setRecord(draft, { idcardPartyB: '330722199003071238' });
  await setStorage('token', 'u1.1');
  expect(await AsyncStorage.getAllKeys()).toEqual(['uid']);
  expect(await getRecord(draft)).toEqual({ idcardPartyB: '330722199003071238' });
});

test('a phone whose key store refuses keeps a login as long as the app runs, and the maker hears of it', async () => {
  const reports = jest.fn();
  onEvent('codeFailed', reports);
  const refusal = new Error('KeyStoreException');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(refusal);
  jest.spyOn(SecureStore, 'deleteItemAsync').mockRejectedValue(refusal);
  await setStorage('token', 'u1.2');
  expect(await getAsyncStorage('token')).toBe('u1.2');
  await removeStorage('token');
  expect(await getAsyncStorage('token')).toBeNull();
  expect(reports.mock.calls).toEqual([[refusal], [refusal]]);

  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(refusal).mockResolvedValue('u1.3');
  expect(await getAsyncStorage('saleToken')).toBe('u1.3');
});
