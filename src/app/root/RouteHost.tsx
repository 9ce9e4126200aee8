import type { NavigationProp } from '@react-navigation/native';
import { useEffect, useMemo, useState, type ComponentType } from 'react';
import { announceTopRoute } from '@/base/nav/changeRoute';
import { LinkContext } from '@/base/nav/link';
import type { ScreenLoader, ScreenProps } from '@/base/nav/routes';
import { onBackKey } from '@/base/platform/backKey';
import { useLoaded } from '@/ui/lazyPart';
import { LoadingViews } from '@/ui/LoadingViews';
import { RetryView } from '@/ui/RetryView';
import { ScreenBoundary } from '@/ui/ScreenBoundary';
import { RoutePlace } from './RoutePlace';

interface RouteProps {
  route: { key: string; params?: object };
  navigation: NavigationProp<any, any, any, any, any, any>;
}

type Loader = () => Promise<{ default: ComponentType<ScreenProps> }>;

/** Turns a route into a screen: loads its file and hands it its parameters and its place in the navigation. */
export const routeHost = (name: string, load: ScreenLoader) =>
  function RouteHost({ route, navigation }: RouteProps) {
    const place = useMemo(() => new RoutePlace(name, route.key, navigation), [route.key, navigation]);
    const [forgetUser] = useState(() => place.noteUser());
    const { Loaded: Screen, failed, retry } = useLoaded(load as Loader);
    // The stack tells of a screen that has come in, but not of one that has gone: it is taken away at that moment.
    useEffect(() => announceTopRoute, []);
    useEffect(() => takeBackKey(place), [place]);
    useEffect(() => forgetUser, [forgetUser]);
    if (failed) return <RetryView onRetry={retry} />;
    if (!Screen) return LoadingViews.loadingView();
    return (
      <ScreenBoundary>
        <LinkContext value={place}>
          <Screen params={route.params ?? {}} />
        </LinkContext>
      </ScreenBoundary>
    );
  };

/** The phone's back key belongs to the place in front. What opens over it takes the key later, and is asked before. */
function takeBackKey(place: RoutePlace) {
  let release = () => {};
  const take = () => {
    release();
    release = onBackKey(place.pressBack);
  };
  const endings = [place.on('focus', take), place.on('blur', () => release()), () => release()];
  if (place.isFocused()) take();
  return () => endings.forEach((end) => end());
}
