import { clearuserInfo } from '@/app/net/session';
import { getAsyncStorage, removeStorage } from '@/app/storage/store';
import { forgetPhone, readPhones } from '../login/rememberedPhones';

declare module '@/app/storage/keys' {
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
