import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AppColor } from '@/base/theme';

interface BarOverBannerProps {
  /** How far the page below is scrolled. */
  scrolled: Animated.Value;
  /** A `NavBar` without a background. */
  children: ReactNode;
}

/** A bar whose background comes in as the banner below it is scrolled away. */
export const BarOverBanner = ({ scrolled, children }: BarOverBannerProps) => {
  const opacity = scrolled.interpolate({ inputRange: [0, 80], outputRange: [0, 1], extrapolate: 'clamp' });
  return (
    <View style={styles.bar}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: AppColor, opacity }]} />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, right: 0 } });
