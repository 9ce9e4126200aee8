import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { listOf } from '@/kit/listOf';
import { Fields } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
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
  <ListCard
    holdsButtons
    onPress={onPress}
    title={row.applyId}
    aside={
      <Touch
        disabled={!onStatus}
        role={onStatus ? 'button' : 'none'}
        onPress={onStatus}
        hitSlop={10}
        style={[styles.status, { backgroundColor: status.backgroundColor }]}
      >
        <Text style={[text.note, { color: status.color }]}>{status.text}</Text>
      </Touch>
    }
    buttons={buttons}
  >
    <Fields
      fields={[
        ['质量问题', listOf(row.classInfo).join('、')],
        ['申报人', row.applyUser],
        ['申报数量', row.applyCount],
        ['日期', row.createDate],
        row.handleCheckResult === refused && ['处理意见', refused],
      ]}
    />
  </ListCard>
);

const styles = StyleSheet.create({
  status: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12 },
});
