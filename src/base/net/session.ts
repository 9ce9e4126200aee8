import { emitEvent } from '../events';
import { isDataValid } from '../isDataValid';
import { logoutKeys } from '../storage/keys';
import { getAsyncStorage, saveInTurn, type StorageChange } from '../storage/store';
import { tell } from '../tell';
import { clearCookies } from './cookies';

/** What the user reads, wherever it was noticed. */
export const sessionEnded = '登录失效,请重新登录';

/** Takes a login off the phone. */
export const noLogin = logoutKeys.map((key): StorageChange => [key, null]);

/** The logout clean-up. Where the phone refuses it, the next start finds the user logged in again. */
export async function clearuserInfo() {
  const removed = await saveInTurn(...noLogin);
  emitEvent('refreshHomeLogin');
  clearCookies();
  return removed;
}

/** The token whose login is being cleaned up. */
let ending = '';
/** Clean-ups that are on their way. */
let settling = Promise.resolve();

/** A failure is told while the refused login is still stored: whoever wants to know who is logged in waits for this. */
export const sessionSettled = () => settling;

/**
 * Cleans up after a backend said that the login has expired, unless somebody has logged in since the refused
 * request started: that answer is about the old login. A guest has none: what he asked for would only be asked again.
 */
export function endSession(tokenAtStart: string | null | Promise<string | null>) {
  const ended = cleanUp(tokenAtStart);
  settling = Promise.all([settling, ended]).then(() => undefined);
  return ended;
}

async function cleanUp(tokenAtStart: string | null | Promise<string | null>) {
  const token = await getAsyncStorage('token');
  if (!isDataValid(token) || token !== (await tokenAtStart) || token === ending) return;
  ending = token;
  await clearuserInfo();
  ending = '';
  // Whoever noticed it may have asked without a word.
  tell(sessionEnded);
}
