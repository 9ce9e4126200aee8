import { StackActions, type NavigationProp, type NavigationState } from '@react-navigation/native';
import { useEffect, useMemo, useState, type ComponentType } from 'react';
import { announceTopRoute } from '@/base/nav/changeRoute';
import type { ScreenLink } from '@/base/nav/link';
import type { ScreenLoader, ScreenProps } from '@/base/nav/routes';
import { LoadingViews } from '@/ui/LoadingViews';
import { RetryView } from '@/ui/RetryView';
import { ScreenBoundary } from '@/ui/ScreenBoundary';

interface RouteProps {
  route: { key: string; params?: object };
  navigation: NavigationProp<any, any, any, any, any, any>;
}

const loaded = new WeakMap<ScreenLoader, ComponentType<ScreenProps>>();

/** The screen's component, once its file is loaded; `retry` asks for the file again after a failure. */
function useScreen(load: ScreenLoader) {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState(false);
  const known = loaded.get(load);
  useEffect(() => {
    if (known) return;
    let left = false;
    load().then(
      (file) => {
        loaded.set(load, file.default);
        if (!left) setAttempt((count) => count + 1);
      },
      () => !left && setFailed(true),
    );
    return () => void (left = true);
  }, [load, known, attempt]);
  const retry = () => {
    setFailed(false);
    setAttempt((count) => count + 1);
  };
  return { Screen: known, failed, retry };
}

const linkOf = (name: string, key: string, navigation: RouteProps['navigation']): ScreenLink => ({
  name,
  key,
  isFocused: () => navigation.isFocused(),
  close(source = key) {
    const { key: target, routes }: NavigationState = navigation.getState();
    if (routes.some((route) => route.key === source))
      navigation.dispatch({ ...StackActions.pop(), source, target });
  },
  on: (event, listener) => navigation.addListener(event, listener),
});

/** Turns a route into a screen: loads its file and hands it its parameters and its place in the navigation. */
export const routeHost = (name: string, load: ScreenLoader) =>
  function RouteHost({ route, navigation }: RouteProps) {
    const link = useMemo(() => linkOf(name, route.key, navigation), [route.key, navigation]);
    const { Screen, failed, retry } = useScreen(load);
    // The stack tells of a screen that has come in, but not of one that has gone: it is taken away at that moment.
    useEffect(() => announceTopRoute, []);
    if (failed) return <RetryView onRetry={retry} />;
    if (!Screen) return LoadingViews.loadingView();
    return (
      <ScreenBoundary>
        <Screen params={route.params ?? {}} link={link} />
      </ScreenBoundary>
    );
  };
