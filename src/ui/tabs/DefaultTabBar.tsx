import { StyleSheet } from 'react-native';
import { CusDefaultTabBar } from './CusDefaultTabBar';
import type { TabBarProps } from './tabBar';

/** Names the pages and underlines the one in sight, but changes none: something else on the screen does. */
export const DefaultTabBar = ({ goToPage: _, tabStyle, ...bar }: TabBarProps) => (
  <CusDefaultTabBar {...bar} tabStyle={[styles.tab, tabStyle]} />
);

const styles = StyleSheet.create({ tab: { backgroundColor: '#fff' } });
