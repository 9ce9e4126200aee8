import { checkLogin } from '../tools/tokens';
import type { ScreenLink } from './link';
import { isBuilt, nav, shownRoute } from './nav';
import { hasLostLogin } from './screenUsers';

/** A screen by its route name, as menus, the login and web pages hand it on. */
export interface RouteTarget {
  name: string;
  param?: object;
}

type Gate = () => Promise<boolean>;

const open: Gate = async () => true;
let gate = open;

/**
 * Something that a logged-in user has to pass as well, before any module that wants a login opens. Returns the
 * function that takes it away.
 */
export function guardWith(next: Gate) {
  gate = next;
  return () => void (gate = open);
}

/** Tells whether a user is logged in, once he has passed. Who has not hears nothing. */
export const checkUser = (then: (loggedIn: boolean) => void) =>
  checkLogin((loggedIn) => {
    if (!loggedIn) return then(false);
    const place = shownRoute()?.key;
    // A late answer does not lead away from where the user went meanwhile.
    void gate().then((mayPass) => mayPass && shownRoute()?.key === place && then(true));
  });

/**
 * Runs `then` for a logged-in user. Anybody else is sent to the login screen first, which runs it once he is in;
 * when he leaves without logging in, nothing happens.
 */
export const afterLogin = (then: () => void) =>
  checkUser((loggedIn) => (loggedIn ? then() : nav.openModule('login', { callback: then })));

/** Opens a screen for a logged-in user, or the login screen, which goes on to it. */
export const goPageByLogin = (route: RouteTarget) =>
  checkUser((loggedIn) => {
    if (loggedIn) nav.openModule(route.name, route.param);
    // Nobody shall log in for a screen that does not exist.
    else if (isBuilt(route.name)) nav.openModule('login', { routeObj: route });
  });

/**
 * Whether something may go out from a screen. Where the login of its user has ended it may not: he gets a new one over
 * the screen, which stays as he left it, and `then` follows.
 */
export async function isAdmitted({ key, isFocused }: ScreenLink, then = () => {}) {
  if (!(await hasLostLogin(key))) return true;
  if (isFocused()) afterLogin(then);
  return false;
}
