import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppColor } from '@/base/theme';
import type { Pager } from './tabBar';
import type { TabPlace } from './usePlaces';

interface UnderlineProps extends Pick<Pager, 'activeTab' | 'scrollValue'> {
  places: TabPlace[];
  style?: StyleProp<ViewStyle>;
  containStyle?: StyleProp<ViewStyle>;
}

/** The line below the active tab, which moves along with the pages. */
export function Underline({ places, activeTab, scrollValue, style, containStyle }: UnderlineProps) {
  if (!places.length) return null;
  // It keeps its width, so it goes from middle to middle of tabs that differ in theirs, and is as wide as the narrowest.
  const lineWidth = Math.min(...places.map(({ width }) => width));
  const stops = places.map(({ x, width }) => x + (width - lineWidth) / 2);
  const translateX =
    scrollValue && stops.length > 1
      ? scrollValue.interpolate({ inputRange: stops.map((_, index) => index), outputRange: stops })
      : stops[Number(activeTab)];
  if (translateX === undefined) return null;
  return (
    <Animated.View style={[styles.track, { width: lineWidth, transform: [{ translateX }] }, containStyle]}>
      <View style={[styles.line, { width: lineWidth, backgroundColor: AppColor }, style]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', left: 0, bottom: 0, alignItems: 'center', pointerEvents: 'none' },
  line: { height: 2 },
});
