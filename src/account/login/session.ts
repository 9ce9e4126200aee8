import { emitEvent } from '@/base/events';
import { logoutKeys } from '@/base/storage/keys';
import { removeStorage, setStorage } from '@/base/storage/store';
import { toReport } from '@/base/tools/pushReport';

/** What the platform answers to a login. */
export interface LoginReply {
  token: string;
  uid: string | number;
  usertype: string | number;
  /** 1 = the account has no password yet. */
  isset?: number | string;
  /** Of a login through WeChat: empty until a phone is bound. */
  phone?: string;
  openid?: string;
}

/** The first loads of the new user go first. */
const reportDelay = 4000;

/** Makes somebody the user of the app. */
export async function startSession({ token, uid, usertype }: LoginReply, phone: string) {
  setTimeout(() => void toReport(usertype), reportDelay);
  // An earlier user may not have logged out. His tokens of the other backends would still be good.
  await Promise.all(logoutKeys.map((key) => removeStorage(key)));
  await Promise.all([
    setStorage('token', token),
    setStorage('uid', String(uid)),
    setStorage('usertype', String(usertype)),
    setStorage('phone', phone),
  ]);
  emitEvent('refreshHomeLogin');
}
