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

/** On each side of a title. Tabs stand closer where all of them then fit: a character is as wide as high. */
function roomOf(tabs: string[], width: number) {
  const room = Math.floor((width - 14 * tabs.join('').length) / (2 * tabs.length));
  return room < 4 ? 12 : Math.min(room, 12);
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
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      >
        {tabs.map((_, index) => (
          <TabCell
            key={index}
            {...bar}
            index={index}
            onLayout={measure(index)}
            tabStyle={[{ paddingHorizontal: roomOf(tabs, containerWidth) }, tabStyle]}
          />
        ))}
        <Underline
          places={places}
          activeTab={bar.activeTab}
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
});
