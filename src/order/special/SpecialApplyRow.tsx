import { StyleSheet, Text, View } from 'react-native';
import { splitTime } from '@/base/tools/dateTexts';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { SpecialStartApplication, SpecialStartOrderLine } from './records';

interface RowAction {
  text: string;
  onPress(): void;
}

interface SpecialApplyRowProps {
  application: SpecialStartApplication;
  /** The user has the right to audit. */
  mayAudit: boolean;
  /** What he can do with this one. Without it the row shows how far the application has come. */
  actions?: RowAction[];
  onPress(): void;
}

/** The colour of a state, and what stands beside it. */
function stateLook({ state, processName, checkRemark }: SpecialStartApplication, mayAudit: boolean) {
  if (['3', '5', '7'].includes(state)) return { color: colours.orange, text: checkRemark };
  const isThrough = state === '6' || (mayAudit && ['2', '4'].includes(state));
  return isThrough ? { color: '#0CD5D7' } : { color: '#4DBFFC', text: processName };
}

export const SpecialApplyRow = ({ application, mayAudit, actions, onPress }: SpecialApplyRowProps) => {
  const { color, text } = stateLook(application, mayAudit);
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Touch style={styles.title} onPress={onPress}>
          {!actions && (
            <Text style={[styles.state, { backgroundColor: color }]}>{application.stateText}</Text>
          )}
          <Text style={[styles.number, actions && styles.besideButtons]}>{application.batchNumber}</Text>
          {!actions && (
            <Text numberOfLines={1} style={[styles.note, { color }]}>
              {text}
            </Text>
          )}
        </Touch>
        {actions?.map((action) => (
          <RowButton key={action.text} filled={action.text !== '删除'} color={AppColor} {...action} />
        ))}
      </View>
      <Touch style={styles.orders} onPress={onPress}>
        {listOf(application.orderInfo).map((line) => (
          <Order key={line.orderNumber} line={line} />
        ))}
      </Touch>
    </View>
  );
};

const Order = ({ line }: { line: SpecialStartOrderLine }) => (
  <View>
    <Fields
      columns={2}
      fields={[
        ['客户', line.customer],
        ['订单号-项次', line.orderNumber],
        ['申请日期', splitTime(line.applyTime)],
        ['制造部', line.orderProductDept],
      ]}
    />
    <View style={styles.reason}>
      <Text style={styles.reasonTitle}>申请开工原因</Text>
      <Text numberOfLines={1} style={styles.reasonText}>
        {line.applyReason}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    marginBottom: 10,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 12 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 46, paddingLeft: 12 },
  orders: { gap: 10, paddingHorizontal: 12, paddingBottom: 12 },
  state: { ...text.tag, flexShrink: 0, paddingHorizontal: 6, borderRadius: 3, overflow: 'hidden' },
  number: { ...text.heading, flexGrow: 1, flexShrink: 0 },
  besideButtons: { flexShrink: 1 },
  note: { ...text.value, flexShrink: 1 },
  reason: { marginTop: 6, padding: 8, borderRadius: 4, backgroundColor: colours.tint },
  reasonTitle: text.note,
  reasonText: text.value,
});
