import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator, TransitionPresets } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { isIOS } from '@/base/constStr';
import { announceTopRoute } from '@/base/nav/changeRoute';
import { navigationRef } from '@/base/nav/nav';
import { patchBackToRoute } from '@/base/nav/patchBackToRoute';
import { screens } from '@/base/nav/registry';
import type { MainConfig } from '@/base/records';
import { spendTap } from '@/base/taps';
import { wrapKeyboardAvoiding } from './keyboardAvoiding';
import { followOtherTabs } from './otherTabs';
import { routeHost } from './RouteHost';
import { fetchScreens } from './screensAhead';
import { openStartLink } from './startLink';
import { createHomeTabs } from './tabs';

const Stack = createStackNavigator<Record<string, object | undefined>>();

/** The web page host handles the keyboard by itself on iOS. */
const wrapped = (Screen: ComponentType<any>, name: string) =>
  isIOS && name === 'commonWebPage' ? Screen : wrapKeyboardAvoiding(Screen, name);

let hasBegun = false;

/** Once per start: who has left the screen of the link isn't led there again by new tabs. */
function begin() {
  if (hasBegun) return;
  hasBegun = true;
  followOtherTabs();
  openStartLink();
  fetchScreens();
}

/**
 * The stack of all screens over the tabs. Its state lives in the container, so a new one starts at the home tab
 * again.
 */
export function buildNavigators(isNewYear: boolean, params: { MainData: MainConfig }) {
  const HomeTabs = wrapped(createHomeTabs(isNewYear, params), 'tabmain');
  const routes = [...screens].map(([name, load]) => ({ name, Screen: wrapped(routeHost(name, load), name) }));

  return () => (
    <NavigationContainer
      ref={navigationRef}
      onReady={begin}
      // What lies under the finger now belongs to another screen.
      onStateChange={spendTap}
      documentTitle={{ enabled: false }}
    >
      <Stack.Navigator
        initialRouteName="tabmain"
        UNSTABLE_router={patchBackToRoute as never}
        screenListeners={{ transitionEnd: announceTopRoute }}
        screenOptions={{
          headerShown: false,
          // In a browser a card would grow with its content, and nothing in it would scroll.
          cardStyle: { flex: 1 },
          ...TransitionPresets.SlideFromRightIOS,
        }}
      >
        <Stack.Screen name="tabmain" component={HomeTabs} />
        {routes.map(({ name, Screen }) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
