import { StyleSheet, Text, View } from 'react-native';
import { splitTime } from '@/base/tools/dateTexts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { getStatusColor } from '../kit/statuses';

export interface Waybill {
  invoice_num?: string;
  status?: number | string;
  status_str?: string;
  load_date?: string;
  from_detail?: string;
  total_amount?: number | string;
  dept_name?: string;
}

interface WaybillRowProps {
  waybill: Waybill;
  onPress(): void;
  onStatus(): void;
}

export const WaybillRow = ({ waybill, onPress, onStatus }: WaybillRowProps) => (
  <Touch holdsButtons style={styles.card} onPress={onPress}>
    <View style={styles.head}>
      <StateTag text={waybill.status_str} color={getStatusColor(waybill.status)} />
      <Text style={styles.number}>{waybill.invoice_num}</Text>
      <RowButton filled color={colours.blue} text="物流状态" onPress={onStatus} />
    </View>
    <Fields
      columns={2}
      empty=""
      fields={[
        ['装货日期', splitTime(waybill.load_date)],
        ['装货地址', waybill.from_detail],
        ['数\u2003\u2003量', waybill.total_amount],
        ['订货部门', waybill.dept_name],
      ]}
    />
  </Touch>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 10, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { ...text.heading, flex: 1 },
});
