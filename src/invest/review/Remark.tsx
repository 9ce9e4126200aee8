import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { ExpandableText } from '@/ui/marks/ExpandableText';
import { text } from '@/ui/text';
import type { StepStatus } from './reviewed';

interface RemarkProps {
  remark?: string | null;
  status: StepStatus;
  /** More lines unfold on a tap. */
  lines?: number;
}

/** What the reviewer said; nothing where he said nothing. */
export const Remark = ({ remark, status, lines = Infinity }: RemarkProps) =>
  isDataValid(remark) && (
    <ExpandableText
      content={remark}
      numberOfLines={lines}
      style={[text.value, status === 2 ? styles.rejected : styles.passed]}
      viewStyle={[styles.remark, status === 2 && styles.rejection]}
    >
      <Text style={status === 2 ? styles.rejectedLabel : styles.label}>会签意见：</Text>
      {remark}
    </ExpandableText>
  );

const styles = StyleSheet.create({
  remark: { padding: 8, borderRadius: 4, backgroundColor: colours.tint },
  rejection: { backgroundColor: '#F9F6F4' },
  passed: { color: colours.label },
  rejected: { color: '#84685A' },
  label: { color: '#9FB3C6' },
  rejectedLabel: { color: '#C4B19F' },
});
