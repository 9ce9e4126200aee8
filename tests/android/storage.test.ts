import AsyncStorage from '@react-native-async-storage/async-storage';
import { getRecord, ownKey, setRecord, setStorage } from '@/base/storage/store';

test('what tells of a login or of an identity card lies in the secure storage alone', async () => {
  await setStorage('uid', '5');
  const draft = await ownKey('saleParadigm3' as const);
  await setRecord(draft, { idcardPartyB: '330722199003071238' });
  await setStorage('token', 'u1.1');
  expect(await AsyncStorage.getAllKeys()).toEqual(['uid']);
  expect(await getRecord(draft)).toEqual({ idcardPartyB: '330722199003071238' });
});
