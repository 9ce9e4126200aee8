import type { ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

interface AppWatermarkProps {
  watermark?: string | null;
  style?: StyleProp<ViewStyle>;
  itemWidth?: number;
  itemHeight?: number;
  /** In degrees. */
  rotateZ?: number;
  height?: number;
  watermarkTextStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** Covers its children with a faint text, again and again. They still answer to the finger. */
export function AppWatermark({
  watermark = '柘岭门业',
  style,
  itemWidth = 100,
  itemHeight = 100,
  rotateZ = -45,
  height,
  watermarkTextStyle,
  children,
}: AppWatermarkProps) {
  const window = useWindowDimensions();
  const tiles = Math.floor(window.width / itemWidth) * Math.floor((height ?? window.height) / itemHeight);
  const tile = { width: itemWidth, height: itemHeight, transform: [{ rotateZ: `${rotateZ}deg` }] };
  return (
    <View style={[styles.block, style]}>
      {children}
      <View style={styles.layer}>
        {watermark
          ? Array.from({ length: tiles }, (_, index) => (
              <View key={index} style={[styles.tile, tile]}>
                <Text aria-hidden style={[styles.text, watermarkTextStyle]}>
                  {watermark}
                </Text>
              </View>
            ))
          : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, overflow: 'hidden' },
  layer: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  tile: { alignItems: 'center', justifyContent: 'center' },
  text: { color: 'rgba(0,0,0,0.1)', fontSize: 20, textAlign: 'center' },
});
