import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Period, PeriodEnd } from '@/kit/period';
import { colours } from './colours';
import { Touch } from './press/Touch';
import { text } from './text';

const usualHints = { startDate: '起始时间', endDate: '终止时间' };

interface PeriodBarProps {
  period: Period;
  /** The user wants to change an end: `changeDate` of the screen does it. */
  onPress(end: PeriodEnd): void;
  /** Stand for missing dates. */
  hints?: Record<PeriodEnd, string>;
  /** Of the dates. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** The two dates above a list. */
export const PeriodBar = ({
  period,
  onPress,
  hints = usualHints,
  color = colours.link,
  style,
}: PeriodBarProps) => {
  const date = (end: PeriodEnd) => (
    <Touch aria-label={`${hints[end]}${period[end] ?? ''}`} style={styles.date} onPress={() => onPress(end)}>
      <Text style={[text.body, { color: period[end] ? color : colours.faint }]}>
        {period[end] || hints[end]}
      </Text>
    </Touch>
  );
  return (
    <View style={[styles.bar, style]}>
      {date('startDate')}
      <View style={styles.rule} />
      {date('endDate')}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', marginBottom: 8, backgroundColor: colours.white },
  date: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 44 },
  rule: { width: 12, height: 1, backgroundColor: colours.faint },
});
