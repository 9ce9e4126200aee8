/*
 * Draws tabs in a row and an underline below them, getting the places of the tabs in one of two
 * ways. Without `autoSize` the tabs flex evenly and the places are computed, so the underline
 * stands from the first draw. With it each tab is as wide as its text, and the underline waits
 * until `usePlaces` has measured them all.
 */
import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '../colours';
import type { TabBarProps } from './tabBar';
import { TabCell } from './TabCell';
import { Underline } from './Underline';
import { usePlaces } from './usePlaces';

/** The tab bar of most tabbed screens: the tabs share its width. */
export function CusDefaultTabBar({ containerWidth = screenWidth, ...bar }: TabBarProps) {
  const { tabs, autoSize, tabStyle, backgroundColor = colours.white } = bar;
  const { measure, places } = usePlaces(autoSize ? tabs.length : 0);
  // 300 for 3 tabs gives 100 each, so the underline's places start at 0, 100 and 200.
  const width = containerWidth / tabs.length;
  return (
    <View style={[styles.bar, autoSize && styles.spread, { backgroundColor }, bar.style]}>
      {tabs.map((_, index) => (
        <TabCell
          key={index}
          {...bar}
          index={index}
          onLayout={measure(index)}
          tabStyle={[!autoSize && styles.even, tabStyle]}
        />
      ))}
      <Underline
        places={autoSize ? places : tabs.map((_, index) => ({ x: index * width, width }))}
        activeTab={bar.activeTab}
        scrollValue={bar.scrollValue}
        style={bar.underlineStyle}
        containStyle={bar.underlineContainStyle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 40, borderBottomWidth: 1, borderColor: colours.rule },
  spread: { justifyContent: 'space-around' },
  even: { flex: 1 },
});
