import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { getDegreeLabelColor } from '../problems/accidentLevel';
import type { AfterSaleCaseRow } from './records';

interface BatchCaseCardProps {
  row: AfterSaleCaseRow;
  onPress(): void;
  /** The step at which the case stands was tapped. */
  onStep(): void;
  /** Each has a button for who may do it at all; the case decides whether it can be done now. */
  onCancel?(): void;
  onEdit?(): void;
}

/** A number that is 0 says as little as none. */
const shown = (value?: number | string) => value || '';

export const BatchCaseCard = ({ row, onPress, onStep, onCancel, onEdit }: BatchCaseCardProps) => (
  <ListCard
    holdsButtons
    onPress={onPress}
    mark={<StateTag text={row.accident_level} color={getDegreeLabelColor(row.accident_level)} />}
    title={row.customer}
    titleLines={1}
    aside={<Text style={text.note}>{row.apply_id}</Text>}
    empty=""
    fields={[
      ['部门', row.dept],
      ['申报数量', shown(row.apply_count)],
      ['预估损失（元）', shown(row.estimated_loss)],
      ['日期', row.createdate],
    ]}
    buttons={
      onEdit && (
        <>
          {onCancel && <CaseButton text="取消" onPress={onCancel} isOn={Boolean(row.cancel)} />}
          <CaseButton text="编辑" onPress={onEdit} isOn={isDataValid(row.edit_apply)} />
        </>
      )
    }
  >
    {isDataValid(row.step_info) && (
      <Touch onPress={onStep} style={styles.step}>
        <Text style={[text.body, { color: AppColor }]}>【{row.step_info}】</Text>
        <IconFont name="return-01" size={12} color={AppColor} />
      </Touch>
    )}
  </ListCard>
);

const CaseButton = ({ isOn, ...button }: { text: string; isOn: boolean; onPress(): void }) => (
  <RowButton {...button} disabled={!isOn} color={isOn ? colours.blue : '#D8D8D8'} />
);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 2, minHeight: 32 },
});
