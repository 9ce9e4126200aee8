import { emitEvent } from '../events';
import { isDataValid } from '../isDataValid';
import { logoutKeys } from '../storage/keys';
import { getAsyncStorage, removeStorage } from '../storage/store';
import { tell } from '../tell';
import { clearCookies } from './cookies';

/** What the user reads, wherever it was noticed. */
export const sessionEnded = '登录失效,请重新登录';

/** The logout clean-up. */
export async function clearuserInfo() {
  const removed = await Promise.all(logoutKeys.map((key) => removeStorage(key)));
  emitEvent('refreshHomeLogin');
  clearCookies();
  return removed;
}

/**
 * Cleans up after a backend said that the login has expired, unless somebody has logged in since the refused
 * request started: that answer is about the old login.
 */
export async function endSession(tokenAtStart: string | null) {
  if ((await getAsyncStorage('token')) !== tokenAtStart) return;
  await clearuserInfo();
  // Whoever noticed it may have asked without a word.
  if (isDataValid(tokenAtStart)) tell(sessionEnded);
}
