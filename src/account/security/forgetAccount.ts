import { clearuserInfo } from '@/base/net/session';
import { getAsyncStorage, removeStorage } from '@/base/storage/store';
import { rememberedPhones } from '../login/rememberedPhones';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    duobaotoken: string;
  }
}

/** What a deleted account leaves on the phone. Other remembered phones stay. */
export async function forgetAccount() {
  const phone = (await getAsyncStorage('phone')) ?? '';
  await rememberedPhones().forget({ phone });
  await removeStorage('duobaotoken');
  await clearuserInfo();
}
