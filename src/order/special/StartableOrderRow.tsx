import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { FieldLine, LabelledValue } from './LabelledValue';
import type { StartableOrder } from './records';

interface StartableOrderRowProps {
  order: StartableOrder;
  isChosen: boolean;
  onChoose(): void;
}

export const StartableOrderRow = ({ order, isChosen, onChoose }: StartableOrderRowProps) => (
  <View style={styles.card}>
    <Touch aria-selected={isChosen} style={styles.header} onPress={onChoose}>
      <IconFont
        name={isChosen ? 'check-square-fill' : 'border'}
        size={Size(18)}
        color={isChosen ? AppColor : '#9FB2C4'}
      />
      <Text style={styles.number}>{order.orderNumber}</Text>
    </Touch>
    <View style={styles.fields}>
      <FieldLine>
        <LabelledValue label="制 造 部" value={order.orderProductDept} />
        <LabelledValue label="客   户" value={order.customer} />
      </FieldLine>
      <FieldLine>
        <LabelledValue label="订货部门" value={order.orderDeptName} />
        <LabelledValue label="订单量" value={order.orderDoorNumber} />
      </FieldLine>
      {isDataValid(order.projectInfo) && <LabelledValue label="项目信息" value={order.projectInfo} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    marginBottom: 10,
    paddingBottom: 12,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44, paddingHorizontal: 12 },
  number: { flex: 1, color: '#293A54', fontSize: Size(15), lineHeight: Size(21), fontWeight: 'bold' },
  fields: { paddingHorizontal: 12 },
});
