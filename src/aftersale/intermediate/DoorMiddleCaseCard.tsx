import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { getDescLabel, mayAct, roleOf } from './caseProgress';
import type { AfterSaleDoorMiddleCaseRow } from './records';

interface DoorMiddleCaseCardProps {
  row: AfterSaleDoorMiddleCaseRow;
  onPress(): void;
  onCancel(): void;
  onEdit(): void;
  onReview(): void;
}

export function DoorMiddleCaseCard({ row, onPress, onCancel, onEdit, onReview }: DoorMiddleCaseCardProps) {
  const { appAuths, stepCheckName } = row;
  const { text: words, color } = getDescLabel(row);
  return (
    <Touch holdsButtons onPress={onPress} style={styles.card}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.grows}>
          {row.applyUserName}
        </Text>
        <Text style={text.note}>{row.applyId}</Text>
      </View>
      <Fields
        columns={2}
        empty=""
        fields={[
          ['二级部门', row.applyDeptName],
          ['产品大类', row.productCategoryBig],
          ['投诉类别', row.complaintType],
          ['申请日期', row.applyDate],
        ]}
      />
      <View style={styles.line}>
        <Text style={[text.value, styles.step, { color }]}>{isDataValid(stepCheckName) && words}</Text>
        {mayAct(appAuths, 'cancelApplicant') && <RowButton text="取消" onPress={onCancel} />}
        {mayAct(appAuths, 'updateApplicant') && <RowButton text="修改" onPress={onEdit} />}
        {roleOf(row) > 0 && <RowButton filled text="审核" onPress={onReview} />}
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grows: { ...text.heading, flex: 1 },
  step: { flex: 1 },
});
