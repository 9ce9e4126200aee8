import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { tell } from '../tell';
import { screens } from './registry';
import type { RouteName, Routes, TabName } from './routes';

export const navigationRef = createNavigationContainerRef<any>();

/** Parameters may be left out where a route needs none. */
type Params<Name extends RouteName> = {} extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

/** The screen on top; undefined until the navigators stand. */
export const topRoute = () =>
  navigationRef.isReady() ? navigationRef.getRootState()?.routes.at(-1) : undefined;

export const isOpen = (name: RouteName) =>
  navigationRef.isReady() &&
  Boolean(navigationRef.getRootState()?.routes.some((route) => route.name === name));

/** The screen or tab that the user sees. */
export const shownRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** A second tap on the same thing comes while the screen that the first one opened is still coming in. */
const doubleTap = 500;
export const lastShown: { name: string; time: number; opened?: string } = { name: '', time: 0 };

/** Whether there is such a screen. The user is told where there is none. */
export function isBuilt(name: string) {
  if (!screens.has(name)) tell('模块暂未开放');
  return screens.has(name);
}

function show(name: string, action: Parameters<typeof navigationRef.dispatch>[0]) {
  if (!isBuilt(name) || !navigationRef.isReady()) return;
  const repeated =
    name === lastShown.name &&
    Date.now() - lastShown.time < doubleTap &&
    topRoute()?.key === lastShown.opened;
  if (repeated) return;
  navigationRef.dispatch(action);
  Object.assign(lastShown, { name, time: Date.now(), opened: topRoute()?.key });
}

/** The ways through the app. Screens use these and never the navigation library. */
export const nav = {
  /** Returns to the screen of that name when one is in the stack, with the new parameters; else adds it. */
  open<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
    show(name, CommonActions.navigate(name, params, { pop: true }));
  },

  /** Always adds a screen. */
  push<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
    nav.openModule(name, params);
  },

  /** `push` for a name that the server or a table gives. A module that is not built yet says so. */
  openModule(name: string, params: object = {}) {
    show(name, StackActions.push(name, params));
  },

  /** Puts a screen in the place of the top one. */
  replace<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
    show(name, StackActions.replace(name, params));
  },

  back() {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },

  /** Back to the lowest screen of that name; an ordinary step back when there is none. */
  backTo(name: string) {
    navigationRef.dispatch({ type: 'GO_BACK', payload: { key: name } });
  },

  backToTabs(tab?: TabName) {
    if ((topRoute()?.name ?? 'tabmain') !== 'tabmain') navigationRef.dispatch(StackActions.popToTop());
    if (tab) navigationRef.navigate('tabmain', { screen: tab });
  },

  /** The name of the top screen. */
  current: () => topRoute()?.name,
};
