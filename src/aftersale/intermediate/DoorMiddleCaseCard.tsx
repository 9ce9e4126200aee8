import { Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { ListCard } from '@/ui/ListCard';
import { RowButton } from '@/ui/press/RowButton';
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
    <ListCard
      onPress={onPress}
      title={row.applyUserName}
      titleLines={1}
      aside={<Text style={text.note}>{row.applyId}</Text>}
      empty=""
      fields={[
        ['二级部门', row.applyDeptName],
        ['产品大类', row.productCategoryBig],
        ['投诉类别', row.complaintType],
        ['申请日期', row.applyDate],
      ]}
      buttons={
        <>
          <Text style={[text.value, { flex: 1, color }]}>{isDataValid(stepCheckName) && words}</Text>
          {mayAct(appAuths, 'cancelApplicant') && <RowButton text="取消" onPress={onCancel} />}
          {mayAct(appAuths, 'updateApplicant') && <RowButton text="修改" onPress={onEdit} />}
          {roleOf(row) > 0 && <RowButton filled text="审核" onPress={onReview} />}
        </>
      }
    />
  );
}
