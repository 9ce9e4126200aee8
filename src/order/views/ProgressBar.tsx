import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { across } from '@/ui/gradients';
import { text } from '@/ui/text';
import { numProgress, type Stage } from './progress';

interface ProgressBarProps {
  processFiled?: Stage[];
  /** The furthest stage reached, as `getProgressIndex` tells it. */
  progressIndex: number;
  /** Nothing is left to come. */
  isWhole?: boolean;
  rowData: Record<string, any>;
  activeCricleColor?: string;
  inActiveCricleColor?: string;
  containerWidth?: number;
  /** The fill, from left to right, in place of the colours of the stage. */
  colors?: [string, string];
  style?: StyleProp<ViewStyle>;
}

/** A track with a dot and a date for each stage, filled up to the middle of the one reached. */
export function ProgressBar({
  processFiled = numProgress,
  progressIndex,
  isWhole = progressIndex === processFiled.length - 1,
  rowData,
  activeCricleColor = colours.white,
  inActiveCricleColor = colours.white,
  containerWidth = screenWidth - 20,
  colors,
  style,
}: ProgressBarProps) {
  const stage = processFiled[progressIndex];
  const filled = isWhole ? containerWidth : 0.125 * (2 * (progressIndex + 1) - 1) * containerWidth + 5;
  if (!processFiled.length) return null;
  return (
    <View style={[{ width: containerWidth }, style]}>
      <View style={styles.track}>
        {stage && (
          <LinearGradient
            colors={colors ?? stage.progressColor}
            {...across}
            style={[styles.fill, { width: filled }]}
          />
        )}
        {processFiled.map(({ title }, index) => {
          const isActive = progressIndex >= 0 && progressIndex <= index;
          return (
            <View key={title} style={styles.cell}>
              <View
                style={[styles.dot, { backgroundColor: isActive ? activeCricleColor : inActiveCricleColor }]}
              />
            </View>
          );
        })}
      </View>
      <View style={styles.dates}>
        {processFiled.map(({ title, dateLabel }) => (
          <Text key={title} numberOfLines={1} style={styles.date}>
            {dateLabel && isDataValid(rowData[dateLabel]) ? rowData[dateLabel] : ''}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 8,
    borderRadius: 4,
    backgroundColor: colours.rule,
    overflow: 'hidden',
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, borderRadius: 4 },
  cell: { flex: 1, alignItems: 'center' },
  dot: { width: 4, height: 4, borderRadius: 2 },
  dates: { flexDirection: 'row', marginTop: 4 },
  date: { ...text.note, flex: 1, textAlign: 'center' },
});
