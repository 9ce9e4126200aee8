import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Circle, G, Svg } from 'react-native-svg';

interface RingChartProps {
  /** The values, which follow one another from the top. */
  series: number[];
  /** The whole. */
  count: number;
  /** One per value. */
  colors: string[];
  radius: number;
  /** How thick the ring is. */
  width: number;
  /** The ring where no value is. */
  backgroundColor?: string;
  childContainerStyle?: StyleProp<ViewStyle>;
  /** What stands in the middle. */
  renderChild?(): ReactNode;
}

/** The share of each value in the whole, as a ring. */
export function RingChart({ series, count, colors, radius, width, renderChild, ...look }: RingChartProps) {
  const middle = radius - width / 2;
  const round = 2 * Math.PI * middle;
  const ends = series.map((_, index) =>
    series.slice(0, index + 1).reduce((sum, value) => sum + Math.max(value || 0, 0), 0),
  );
  const whole = Math.max(count || 0, ends.at(-1) ?? 0);
  const ring = { cx: radius, cy: radius, r: middle, strokeWidth: width, fill: 'none' };
  return (
    <View style={{ width: 2 * radius, height: 2 * radius }}>
      <Svg width={2 * radius} height={2 * radius}>
        <Circle {...ring} stroke={look.backgroundColor ?? '#EDF1F6'} />
        <G transform={`rotate(-90 ${radius} ${radius})`}>
          {series.map((_, index) => {
            const start = index ? ends[index - 1]! : 0;
            const length = whole ? ((ends[index]! - start) / whole) * round : 0;
            return length ? (
              <Circle
                key={index}
                {...ring}
                stroke={colors[index]}
                strokeDasharray={[length, round - length]}
                strokeDashoffset={(-start / whole) * round}
              />
            ) : null;
          })}
        </G>
      </Svg>
      <View style={[styles.middle, look.childContainerStyle]}>{renderChild?.()}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
