import { emitEvent } from '@/base/events';
import { noLogin } from '@/base/net/session';
import { saveInTurn } from '@/base/storage/store';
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
  await saveInTurn(
    ...noLogin,
    ['uid', String(uid)],
    ['usertype', String(usertype)],
    ['phone', phone],
    // The last: where the phone refuses any of it, the next start finds nobody logged in, or the earlier user.
    ['token', token],
  );
  emitEvent('refreshHomeLogin');
}
