import { sessionSettled } from '../net/session';
import { getAsyncStorage } from '../storage/store';
import { isTokenLogin, readMainToken } from '../tools/tokens';

/** Whose the screens above the tabs are, by their keys: a `uid`, or nobody's. */
const users = new Map<string, Promise<string | undefined>>();

async function isLoggedIn() {
  await sessionSettled();
  return isTokenLogin(await readMainToken());
}

const currentUser = async () => ((await isLoggedIn()) ? ((await getAsyncStorage('uid')) ?? '') : undefined);

/**
 * A screen belongs to who opens it. Where his login has ended meanwhile it is still his, like the one `below`; the
 * login and what opens over it are anybody's. Returns the function that forgets it.
 */
export function noteUser(name: string, key: string, below = '') {
  const opened = currentUser().then((user) => user ?? users.get(below));
  if (name !== 'login') users.set(key, opened);
  return () => void users.delete(key);
}

/** Whether the user whose screen it is has to log in again. What a guest opened, and the tabs, ask for nobody. */
export async function hasLostLogin(key: string) {
  const user = await users.get(key);
  return user !== undefined && !(await isLoggedIn());
}

/** Whether something is open that belongs to somebody else. */
export async function isAmongOthers(uid: string) {
  const owners = await Promise.all(users.values());
  return owners.some((owner) => owner !== undefined && owner !== uid);
}
