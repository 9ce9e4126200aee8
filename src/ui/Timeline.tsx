import type { ReactNode } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from './colours';

interface TimelineStepProps {
  /** Hangs on the line. It is a dot unless it is given. */
  mark?: ReactNode;
  /** Of the dot. */
  color?: ColorValue;
  size?: number;
  /** The line ends here. */
  isLast?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One step of a timeline, for steps that are rows of a long list. */
export const TimelineStep = ({
  mark,
  color = '#C4CCD8',
  size = 9,
  isLast,
  style,
  children,
}: TimelineStepProps) => (
  <View style={[styles.step, style]}>
    <View style={styles.side}>
      {mark ?? (
        <View style={styles.firstLine}>
          <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }} />
        </View>
      )}
      {!isLast && <View style={styles.line} />}
    </View>
    <View style={[styles.content, !isLast && styles.gap]}>{children}</View>
  </View>
);

interface TimelineProps<Step> {
  steps?: readonly Step[] | null;
  /** What hangs on the line for a step, such as the badge of a person. */
  mark?(step: Step, index: number): ReactNode;
  /** Draws what is known of a step. */
  children(step: Step, index: number): ReactNode;
}

/** What happened, one below the other on a line. */
export const Timeline = <Step,>({ steps, mark, children }: TimelineProps<Step>) =>
  listOf(steps).map((step, index, { length }) => (
    <TimelineStep key={index} mark={mark?.(step, index)} isLast={index === length - 1}>
      {children(step, index)}
    </TimelineStep>
  ));

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 10 },
  side: { alignItems: 'center', minWidth: 12 },
  // Beside the first line of text.
  firstLine: { justifyContent: 'center', height: Size(20) },
  line: { flex: 1, width: 1, minHeight: 8, marginVertical: 4, backgroundColor: colours.outline },
  content: { flex: 1, minWidth: 0 },
  gap: { paddingBottom: 20 },
});
