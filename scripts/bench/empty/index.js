/*
 * Registers an app whose one stack screen holds five bottom tabs, with the same short text on
 * their pages. A tab's name is also its label, so the "我的" that the start measurement waits for
 * appears here too. Renaming that tab would leave the measurement waiting until it times out.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

/** The app's navigators with nothing in them: what the time to the home tab is measured against. */
const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

const Page = () => createElement(Text, null, 'empty');
const Home = () =>
  createElement(
    Tabs.Navigator,
    { screenOptions: { headerShown: false } },
    ['首页', '产品', '资讯', '消息', '我的'].map((name) =>
      createElement(Tabs.Screen, { key: name, name, component: Page }),
    ),
  );

registerRootComponent(() =>
  createElement(
    NavigationContainer,
    null,
    createElement(
      Stack.Navigator,
      { screenOptions: { headerShown: false } },
      createElement(Stack.Screen, { name: 'tabmain', component: Home }),
    ),
  ),
);
