import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { splitTime } from '@/base/tools/dateTexts';
import { basestyle } from '@/ui/basestyle';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { FieldLine, LabelledValue } from './LabelledValue';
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
  if (['3', '5', '7'].includes(state)) return { color: '#FFA74A', text: checkRemark };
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
          <RowButton key={action.text} filled={action.text !== '删除'} {...action} />
        ))}
      </View>
      <Touch style={styles.orders} onPress={onPress}>
        {application.orderInfo.map((line) => (
          <Order key={line.orderNumber} line={line} />
        ))}
      </Touch>
    </View>
  );
};

const Order = ({ line }: { line: SpecialStartOrderLine }) => (
  <View>
    <FieldLine>
      <LabelledValue label="客户" value={line.customer} />
      <LabelledValue label="订单号-项次" value={line.orderNumber} />
    </FieldLine>
    <FieldLine>
      <LabelledValue label="申请日期" value={splitTime(line.applyTime)} />
      <LabelledValue label="制造部" value={line.orderProductDept} />
    </FieldLine>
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
  state: {
    flexShrink: 0,
    paddingHorizontal: 6,
    borderRadius: 3,
    color: '#fff',
    fontSize: Size(11),
    lineHeight: Size(18),
    overflow: 'hidden',
  },
  number: {
    flexGrow: 1,
    flexShrink: 0,
    color: '#293A54',
    fontSize: Size(15),
    lineHeight: Size(21),
    fontWeight: 'bold',
  },
  besideButtons: { flexShrink: 1 },
  note: { flexShrink: 1, fontSize: Size(13), lineHeight: Size(18) },
  reason: { marginTop: 6, padding: 8, borderRadius: 4, backgroundColor: '#F4F6F9' },
  reasonTitle: { color: '#94A3B5', fontSize: Size(12), lineHeight: Size(18) },
  reasonText: { color: '#445168', fontSize: Size(13), lineHeight: Size(19) },
});
