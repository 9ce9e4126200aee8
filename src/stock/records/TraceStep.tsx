import { StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours, linkColor } from '@/ui/colours';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';

/** Something that was done with a barcode. */
export interface BarcodeTraceEntry {
  create_time?: string;
  user_name?: string;
  operate?: string;
  /** "失败" where it was refused. */
  success_state?: string;
  operate_name?: string;
  type_name?: string;
}

interface TraceStepProps {
  step: BarcodeTraceEntry;
  isNewest: boolean;
  isOldest: boolean;
}

export const TraceStep = ({ step, isNewest, isOldest }: TraceStepProps) => (
  <TimelineStep
    color={isNewest ? AppColor : undefined}
    isLast={isOldest}
    style={[styles.step, isOldest && styles.oldest]}
  >
    <Text style={text.note}>{step.create_time}</Text>
    <View style={[styles.box, isNewest && { borderColor: AppColor }]}>
      <Text selectable style={text.value}>
        [{step.user_name}] {step.operate}(
        <Text style={{ color: step.success_state === '失败' ? colours.warning : linkColor() }}>
          {step.success_state}
        </Text>
        ) {step.operate_name} {step.type_name}
      </Text>
    </View>
  </TimelineStep>
);

const styles = StyleSheet.create({
  step: { paddingHorizontal: 16, backgroundColor: colours.white },
  oldest: { paddingBottom: 16 },
  box: { marginTop: 4, padding: 8, borderWidth: 1, borderRadius: 4, borderColor: colours.outline },
});
