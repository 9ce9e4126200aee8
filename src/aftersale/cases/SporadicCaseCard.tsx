import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { SporadicCaseRow } from './records';

/** Its declarer corrects such a case, or cancels it. */
const refused = '不同意';

interface SporadicCaseCardProps {
  row: SporadicCaseRow;
  status: { text: string; color: string; backgroundColor: string };
  /** The status asks the user to do something. */
  onStatus?(): void;
  onPress(): void;
  buttons?: ReactNode;
}

export const SporadicCaseCard = ({ row, status, onStatus, onPress, buttons }: SporadicCaseCardProps) => (
  <Touch holdsButtons onPress={onPress} style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.number}>{row.applyId}</Text>
      <Touch
        disabled={!onStatus}
        role={onStatus ? 'button' : 'none'}
        onPress={onStatus}
        hitSlop={10}
        style={[styles.status, { backgroundColor: status.backgroundColor }]}
      >
        <Text style={[text.note, { color: status.color }]}>{status.text}</Text>
      </Touch>
    </View>
    <Fields
      fields={[
        ['质量问题', listOf(row.classInfo).join('、')],
        ['申报人', row.applyUser],
        ['申报数量', row.applyCount],
        ['日期', row.createDate],
        row.handleCheckResult === refused && ['处理意见', refused],
      ]}
    />
    {buttons && <View style={styles.buttons}>{buttons}</View>}
  </Touch>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { ...text.heading, flex: 1 },
  status: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
});
