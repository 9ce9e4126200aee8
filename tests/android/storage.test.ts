import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { startSession } from '@/account/login/session';
import { onEvent } from '@/base/events';
import { clearuserInfo } from '@/base/net/session';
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

test('on a full phone a login and a logout count as long as the app runs, and the next start finds no half login', async () => {
  const logIn = (uid: string) => startSession({ token: `${uid}.1`, uid, usertype: '1' }, `phone of ${uid}`);
  const user = () => Promise.all((['token', 'uid', 'phone'] as const).map(getAsyncStorage));
  await logIn('u1');
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await logIn('u2');
  expect(await user()).toEqual(['u2.1', 'u2', 'phone of u2']);
  expect(await SecureStore.getItemAsync('token')).toBeNull();
  await logIn('u3');
  expect(await user()).toEqual(['u3.1', 'u3', 'phone of u3']);
  expect(await SecureStore.getItemAsync('token')).toBe('u3.1');
  jest.spyOn(SecureStore, 'deleteItemAsync').mockRejectedValueOnce(new Error('DeleteException'));
  expect(await clearuserInfo()).toMatchObject({ ok: false });
  expect(await user()).toEqual([null, null, null]);
  expect(await AsyncStorage.getItem('uid')).toBe('u3');

  await logIn('u4');
  await setStorage('zhaoshangToken', 'u4.2');
  jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValueOnce(new Error('SQLITE_FULL'));
  await clearuserInfo();
  expect(await SecureStore.getItemAsync('zhaoshangtoken')).toBeNull();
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
  expect(await getAsyncStorage('WorkflowToken')).toBe('u1.3');
});
