import { useState, type ReactNode } from 'react';
import {
  Animated,
  ScrollView,
  StyleSheet,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native';

/** How often the scroll position is told; between two of them the bar glides. */
const scrollStep = 160;

interface PageUnderBarProps extends Pick<ScrollViewProps, 'contentContainerStyle'> {
  /** Comes in over the page as the head of it scrolls away. */
  bar: ReactNode;
  /** How much of the bar is there at which scroll offset. It takes taps from the second of them on. */
  fade: [offset: number, opacity: number][];
  children: ReactNode;
}

/** A page with a picture for its head, which scrolls away under a bar. */
export function PageUnderBar({ bar, fade, children, contentContainerStyle }: PageUnderBarProps) {
  const [scrolled] = useState(() => new Animated.Value(0));
  const [isBarShown, setBarShown] = useState(false);
  const opacity = scrolled.interpolate({
    inputRange: fade.map(([offset]) => offset),
    outputRange: fade.map(([, shown]) => shown),
    extrapolate: 'clamp',
  });
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    Animated.timing(scrolled, { toValue: y, duration: scrollStep, useNativeDriver: true }).start();
    setBarShown(y > fade[1]![0]);
  };
  return (
    <>
      <ScrollView
        onScroll={follow}
        scrollEventThrottle={scrollStep}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={contentContainerStyle}
      >
        {children}
      </ScrollView>
      <Animated.View
        aria-hidden={!isBarShown}
        style={[styles.bar, { opacity, pointerEvents: isBarShown ? 'auto' : 'none' }]}
      >
        {bar}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, right: 0 } });
