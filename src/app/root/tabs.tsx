import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { isIphoneX } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { afterLogin } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import { tabScreens } from '@/base/nav/registry';
import { tabNames, type TabName, type TabParams } from '@/base/nav/routes';
import { reportTabPv } from '@/base/pageView';
import type { MainConfig } from '@/base/records';
import { useUnread } from '@/base/unread';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { routeHost } from './RouteHost';

interface Tab {
  label: string;
  /** Base name of its icon. */
  icon: 'home' | 'pro' | 'news' | 'msg' | 'my';
  /** What follows a press, once the tab is shown. */
  opened?: () => void;
  needsLogin?: true;
}

const tabs: Record<TabName, Tab> = {
  Home: { label: '首页', icon: 'home' },
  Product: { label: '产品', icon: 'pro', opened: () => reportTabPv('产品资讯') },
  NewsList: { label: '资讯', icon: 'news', opened: () => reportTabPv('资讯') },
  Community: { label: '消息', icon: 'msg', opened: () => emitEvent('refreshMsgList'), needsLogin: true },
  My: { label: '我的', icon: 'my' },
};

const TabIcon = ({ name, festive, focused }: { name: TabName; festive: boolean; focused: boolean }) => (
  <View>
    <Picture
      name={`${festive ? '' : 'b_'}${tabs[name].icon}${focused ? '_sel' : ''}` as const}
      size={festive ? 26 : 24}
    />
    {name === 'Community' && !festive && <RedDot />}
  </View>
);

const RedDot = () => (useUnread() > 0 ? <View style={styles.dot} testID="unread" /> : null);

const Tabs = createBottomTabNavigator<Record<TabName, TabParams>>();

/** The five tabs. Each is created when it is first visited. */
export function createHomeTabs(isNewYear: boolean, { MainData }: { MainData: MainConfig }) {
  const params: TabParams = { conFrom: 'home', isNewYear, MainData };
  const screens = tabNames.map((name) => ({ name, Screen: routeHost(name, tabScreens.get(name)!) }));

  const press = (name: TabName) => {
    const show = () => {
      nav.backToTabs(name);
      tabs[name].opened?.();
    };
    if (tabs[name].needsLogin) afterLogin(show);
    else show();
  };

  return () => (
    <Tabs.Navigator
      initialRouteName="Home"
      screenListeners={({ route }) => ({
        tabPress: (event) => {
          event.preventDefault();
          press(route.name);
        },
      })}
      screenOptions={({ route, navigation }) => ({
        headerShown: false,
        tabBarLabel: tabs[route.name].label,
        tabBarActiveTintColor: isNewYear ? '#FD4F4F' : colours.blue,
        tabBarInactiveTintColor: isNewYear ? '#B3ADA4' : '#A4AAB3',
        tabBarStyle: {
          backgroundColor: isNewYear ? '#FBFCFD' : colours.white,
          marginBottom: isIphoneX ? -15 : 0,
        },
        tabBarLabelPosition: 'below-icon',
        tabBarIconStyle: styles.icon,
        tabBarLabelStyle: styles.label,
        // The bar asks for both looks of an icon, and shows one.
        tabBarIcon: ({ focused }) =>
          focused === navigation.isFocused() && (
            <TabIcon name={route.name} festive={isNewYear} focused={focused} />
          ),
      })}
    >
      {screens.map(({ name, Screen }) => (
        <Tabs.Screen key={name} name={name} component={Screen} initialParams={params} />
      ))}
    </Tabs.Navigator>
  );
}

const styles = StyleSheet.create({
  // The bar leaves 38 for the two of them.
  icon: { height: 24 },
  label: { fontSize: 11, lineHeight: 14 },
  dot: {
    position: 'absolute',
    top: 0,
    right: -4,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: '#FF5E5E',
  },
});
