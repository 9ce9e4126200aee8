import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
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
  <Touch holdsButtons onPress={onPress} style={styles.card}>
    <View style={styles.head}>
      {isDataValid(row.accident_level) && (
        <Text style={[styles.level, { backgroundColor: getDegreeLabelColor(row.accident_level) }]}>
          {row.accident_level}
        </Text>
      )}
      <Text numberOfLines={1} style={styles.customer}>
        {row.customer}
      </Text>
      <Text style={text.note}>{row.apply_id}</Text>
    </View>
    <Fields
      columns={2}
      empty=""
      fields={[
        ['部门', row.dept],
        ['申报数量', shown(row.apply_count)],
        ['预估损失（元）', shown(row.estimated_loss)],
        ['日期', row.createdate],
      ]}
    />
    {isDataValid(row.step_info) && (
      <Touch onPress={onStep} style={styles.step}>
        <Text style={[text.body, { color: AppColor }]}>【{row.step_info}】</Text>
        <IconFont name="return-01" size={12} color={AppColor} />
      </Touch>
    )}
    {onEdit && (
      <View style={styles.buttons}>
        {onCancel && <CaseButton text="取消" onPress={onCancel} isOn={Boolean(row.cancel)} />}
        <CaseButton text="编辑" onPress={onEdit} isOn={isDataValid(row.edit_apply)} />
      </View>
    )}
  </Touch>
);

const CaseButton = ({ isOn, ...button }: { text: string; isOn: boolean; onPress(): void }) => (
  <RowButton {...button} disabled={!isOn} color={isOn ? colours.blue : '#D8D8D8'} />
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  level: { ...text.tag, paddingHorizontal: 5, borderRadius: 3, overflow: 'hidden' },
  customer: { ...text.heading, flex: 1 },
  step: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 2, minHeight: 32 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
});
