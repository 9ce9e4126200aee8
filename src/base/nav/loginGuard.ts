import { checkLogin } from '../tools/tokens';
import { isBuilt, nav } from './nav';

/** A screen by its route name, as menus, the login and web pages hand it on. */
export interface RouteTarget {
  name: string;
  param?: object;
}

/**
 * Runs `then` for a logged-in user. Anybody else is sent to the login screen first, which runs it once he is in;
 * when he leaves without logging in, nothing happens.
 */
export const afterLogin = (then: () => void) =>
  checkLogin((loggedIn) => (loggedIn ? then() : nav.openModule('login', { callback: then })));

/** Opens a screen for a logged-in user, or the login screen, which goes on to it. */
export const goPageByLogin = (route: RouteTarget) =>
  checkLogin((loggedIn) => {
    if (loggedIn) nav.openModule(route.name, route.param);
    // Nobody shall log in for a screen that does not exist.
    else if (isBuilt(route.name)) nav.openModule('login', { routeObj: route });
  });
