import { StyleSheet, Text, View } from 'react-native';
import { text } from '@/ui/text';
import type { ProjectReportRecord } from './filing';
import { stepColours } from './states';

/** How far a filing has come, with who was at it. */
export const StepBar = ({ report }: { report: ProjectReportRecord }) => {
  const steps = [
    ['提交申请', report.report_personnel],
    ['冲突审核', report.checked_by],
    ['开票审核', report.invoicing_checked_by],
  ];
  const colours = steps.map((_, step) => stepColours(report, step, steps.length - 1));
  return (
    <View style={styles.bar}>
      {steps.map(([title, name], step) => {
        const { step: tone, text: color, next } = colours[step]!;
        return (
          <View key={title} style={styles.step}>
            <Text style={[text.note, { color }]}>{title}</Text>
            <View style={styles.way}>
              <View style={[styles.line, { backgroundColor: tone }]} />
              <View style={[styles.dot, { backgroundColor: tone }]} />
              <View style={[styles.line, { backgroundColor: next }]} />
            </View>
            <Text numberOfLines={1} style={[text.note, { color }]}>
              {name}
            </Text>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center', gap: 4 },
  way: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  line: { flex: 1, height: 2 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
