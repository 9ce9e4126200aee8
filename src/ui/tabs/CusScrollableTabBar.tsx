import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '../colours';
import type { TabBarProps } from './tabBar';
import { TabCell } from './TabCell';
import { Underline } from './Underline';
import { usePlaces } from './usePlaces';

interface CusScrollableTabBarProps extends TabBarProps {
  /** The width of the underline. */
  underlineCusStyle?: StyleProp<ViewStyle>;
}

/** A tab bar for many tabs: its strip scrolls sideways and keeps the active one in sight. */
export function CusScrollableTabBar({
  containerWidth = screenWidth,
  underlineCusStyle,
  ...bar
}: CusScrollableTabBarProps) {
  const { tabs, activeTab, tabStyle, backgroundColor = colours.white } = bar;
  const { measure, places } = usePlaces(tabs.length);
  const strip = useRef<ScrollView>(null);
  const active = places[Number(activeTab)];
  const middle = active && active.x + active.width / 2;
  useEffect(() => {
    if (middle !== undefined) strip.current?.scrollTo({ x: Math.max(0, middle - containerWidth / 2) });
  }, [middle, containerWidth]);
  return (
    <View style={[styles.bar, { backgroundColor }, bar.style]}>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false}>
        {tabs.map((_, index) => (
          <TabCell
            key={index}
            {...bar}
            index={index}
            onLayout={measure(index)}
            tabStyle={[styles.tab, tabStyle]}
          />
        ))}
        <Underline
          places={places}
          scrollValue={bar.scrollValue}
          style={[bar.underlineStyle, underlineCusStyle]}
          containStyle={bar.underlineContainStyle}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 40, borderBottomWidth: 1, borderColor: colours.rule },
  // The five states of most processes fit into 360.
  tab: { paddingHorizontal: 12 },
});
