import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { Toast } from '@/ui/Toast';
import { screens } from './registry';
import type { RouteName, Routes, TabName } from './routes';

export const navigationRef = createNavigationContainerRef<any>();

/** Parameters may be left out where a route needs none. */
type Params<Name extends RouteName> = {} extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

/** A second tap on the same thing comes before the first one's screen covers it. */
const doubleTap = 500;
let last = { name: '', time: 0 };

function canShow(name: string) {
  if (!screens.has(name)) {
    Toast.show('模块暂未开放');
    return false;
  }
  const now = Date.now();
  const repeated = name === last.name && now - last.time < doubleTap;
  last = { name, time: now };
  return !repeated && navigationRef.isReady();
}

/** The ways through the app. Screens use these and never the navigation library. */
export const nav = {
  /** Returns to the screen of that name when one is in the stack, with the new parameters; else adds it. */
  open<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
    nav.openModule(name, params);
  },

  /** `open` for a name that the server or a table gives. A module that is not built yet says so. */
  openModule(name: string, params: object = {}) {
    if (canShow(name)) navigationRef.navigate(name, params, { pop: true });
  },

  /** Always adds a screen. */
  push<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
    nav.pushModule(name, params);
  },

  pushModule(name: string, params: object = {}) {
    if (canShow(name)) navigationRef.dispatch(StackActions.push(name, params));
  },

  /** Puts a screen in the place of the top one. */
  replace<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
    if (canShow(name)) navigationRef.dispatch(StackActions.replace(name, params));
  },

  back() {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },

  /** Back to the lowest screen of that name; an ordinary step back when there is none. */
  backTo(name: string) {
    navigationRef.dispatch({ type: 'GO_BACK', payload: { key: name } });
  },

  backToTabs(tab?: TabName) {
    if (navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
    if (tab) navigationRef.navigate('tabmain', { screen: tab });
  },

  /** The name of the top screen. */
  current: (): string | undefined => navigationRef.getRootState()?.routes.at(-1)?.name,
};
