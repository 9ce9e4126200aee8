import { emitEvent } from '../events';
import { logoutKeys } from '../storage/keys';
import { getAsyncStorage, removeStorage } from '../storage/store';
import { clearCookies } from './cookies';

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
  if ((await getAsyncStorage('token')) === tokenAtStart) await clearuserInfo();
}
