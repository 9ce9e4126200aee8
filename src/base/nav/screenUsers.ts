import { sessionSettled } from '../net/session';
import { getAsyncStorage } from '../storage/store';
import { isTokenLogin, readMainToken } from '../tools/tokens';
import { openers } from './openers';

async function isLoggedIn() {
  await sessionSettled();
  return isTokenLogin(await readMainToken());
}

async function currentUser() {
  if (!(await isLoggedIn())) return undefined;
  return { uid: (await getAsyncStorage('uid')) ?? '', phone: (await getAsyncStorage('phone')) ?? '' };
}

/**
 * A screen belongs to who opens it. Where his login has ended meanwhile it is still his, like the one `below`; the
 * login and what opens over it are anybody's. Returns the function that forgets it.
 */
export function noteUser(name: string, key: string, below = '') {
  const opened = currentUser().then((user) => user ?? openers.get(below));
  if (name !== 'login') openers.set(key, opened);
  return () => void openers.delete(key);
}

/** Whether the user whose screen it is has to log in again. What a guest opened, and the tabs, ask for nobody. */
export async function hasLostLogin(key: string) {
  const user = await openers.get(key);
  return user !== undefined && !(await isLoggedIn());
}

/** Whether something is open that belongs to somebody else. */
export async function isAmongOthers(uid: string) {
  const owners = await Promise.all(openers.values());
  return owners.some((owner) => owner && owner.uid !== uid);
}
