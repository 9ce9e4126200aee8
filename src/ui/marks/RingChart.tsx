import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Circle, G, Svg } from 'react-native-svg';
import { colours } from '../colours';

interface RingChartProps {
  /** The values, which follow one another from the top, or from the opening. */
  series: number[];
  /** The whole. */
  count: number;
  /** One per value. */
  colors: string[];
  radius: number;
  /** How thick the ring is. Without it the ring reaches in to `innerRadius`. */
  width?: number;
  innerRadius?: number;
  /** Leaves the ring open at its foot, by so many degrees. */
  cropDegree?: number;
  /** Rounds the ends of what is drawn. */
  strokeCap?: 'circule';
  /** The ring where no value is. */
  backgroundColor?: string;
  childContainerStyle?: StyleProp<ViewStyle>;
  /** What stands in the middle. */
  renderChild?(): ReactNode;
}

/** The share of each value in the whole, as a ring. */
export function RingChart({
  series,
  count,
  colors,
  radius,
  innerRadius = radius,
  width = radius - innerRadius,
  cropDegree = 0,
  strokeCap,
  renderChild,
  ...look
}: RingChartProps) {
  const middle = radius - width / 2;
  const circle = 2 * Math.PI * middle;
  const round = circle * (1 - cropDegree / 360);
  const ends = series.map((_, index) =>
    series.slice(0, index + 1).reduce((sum, value) => sum + Math.max(value || 0, 0), 0),
  );
  const whole = Math.max(count || 0, ends.at(-1) ?? 0);
  const ring = {
    cx: radius,
    cy: radius,
    r: middle,
    strokeWidth: width,
    strokeLinecap: strokeCap && 'round',
    fill: 'none',
  } as const;
  const begin = cropDegree ? 90 + cropDegree / 2 : -90;
  const arcs = series.map((_, index) => {
    const start = index ? ends[index - 1]! : 0;
    const length = whole ? ((ends[index]! - start) / whole) * round : 0;
    return length ? (
      <Circle
        key={index}
        {...ring}
        stroke={colors[index]}
        strokeDasharray={[length, circle - length]}
        strokeDashoffset={(-start / whole) * round}
      />
    ) : null;
  });
  return (
    <View style={{ width: 2 * radius, height: 2 * radius }}>
      <Svg width={2 * radius} height={2 * radius}>
        <G transform={`rotate(${begin} ${radius} ${radius})`}>
          <Circle
            {...ring}
            stroke={look.backgroundColor ?? colours.rule}
            strokeDasharray={[round, circle - round]}
          />
          {/* The round end of an arc lies over the beginning of the next. */}
          {arcs.reverse()}
        </G>
      </Svg>
      <View style={[styles.middle, look.childContainerStyle]}>{renderChild?.()}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
