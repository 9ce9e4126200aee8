import { clearuserInfo } from '@/base/net/session';
import { getAsyncStorage, removeStorage } from '@/base/storage/store';
import { forgetPhone, readPhones } from '../login/rememberedPhones';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    duobaotoken: string;
  }
}

/** What a deleted account leaves on the phone. Other remembered phones stay. */
export async function forgetAccount() {
  const phone = (await getAsyncStorage('phone')) ?? '';
  if ((await readPhones()).includes(phone)) await forgetPhone(phone);
  await removeStorage('duobaotoken');
  await clearuserInfo();
}
