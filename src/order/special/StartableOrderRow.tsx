import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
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
        color={isChosen ? AppColor : colours.faint}
      />
      <Text style={styles.number}>{order.orderNumber}</Text>
    </Touch>
    <Fields
      columns={2}
      style={styles.fields}
      fields={[
        ['制 造 部', order.orderProductDept],
        ['客   户', order.customer],
        ['订货部门', order.orderDeptName],
        ['订单量', order.orderDoorNumber],
        isDataValid(order.projectInfo) && ['项目信息', order.projectInfo],
      ]}
    />
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    marginBottom: 10,
    paddingBottom: 12,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44, paddingHorizontal: 12 },
  number: { ...text.heading, flex: 1 },
  fields: { paddingHorizontal: 12 },
});
