import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface StepBarProps {
  count: number;
  current: number;
  onStepPress(step: number): void;
}

/** The steps of a configuration, by number. */
export const StepBar = ({ count, current, onStepPress }: StepBarProps) => (
  <View style={styles.bar}>
    {Array.from({ length: count }, (_, step) => (
      <Touch
        key={step}
        role="tab"
        aria-selected={step === current}
        onPress={() => onStepPress(step)}
        style={styles.step}
      >
        <View style={[styles.circle, step === current && styles.current]}>
          <Text style={styles.number}>{step + 1}</Text>
        </View>
      </Touch>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 40, backgroundColor: colours.white },
  step: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: '#D8D8D8',
  },
  current: { backgroundColor: colours.blue },
  number: { ...text.note, color: colours.white },
});
