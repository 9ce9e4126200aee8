import { StyleSheet } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import { CusDefaultTabBar } from './CusDefaultTabBar';
import type { TabBarProps } from './tabBar';

/** Names the pages and underlines the one in sight, but changes none: something else on the screen does. */
export const DefaultTabBar = ({ goToPage: _, style, tabStyle, ...bar }: TabBarProps) => (
  <CusDefaultTabBar
    activeTextColor={AppColor}
    {...bar}
    style={[styles.bar, style]}
    tabStyle={[styles.tab, tabStyle]}
  />
);

const styles = StyleSheet.create({ bar: { borderColor: '#ccc' }, tab: { backgroundColor: colours.white } });
