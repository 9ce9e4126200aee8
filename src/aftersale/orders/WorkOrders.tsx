import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { DashLine } from '@/ui/marks/DashLine';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';
import type { WorkOrderEntry } from './orderLine';

interface WorkOrdersProps {
  workOrders?: WorkOrderEntry[] | null;
  /** The user wants to see all of one. */
  showDetail(workOrder: WorkOrderEntry): void;
}

/** The work orders below a line of an order. */
export const WorkOrders = ({ workOrders, showDetail }: WorkOrdersProps) =>
  listOf(workOrders).map((workOrder, index) => (
    <View key={index} style={styles.entry}>
      <DashLine width={screenWidth - 50} color="#DAE5F0" strokeDash={5} />
      <View style={styles.line}>
        <Text style={[text.value, styles.number]}>{workOrder.number}</Text>
        <Text style={[text.value, styles.amount]}>{workOrder.amount}</Text>
        <PressText onPress={() => showDetail(workOrder)} style={[text.value, styles.link]}>
          {'查看详情\u00a0>'}
        </PressText>
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  entry: { paddingHorizontal: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  number: { flex: 1.6 },
  amount: { flex: 1, textAlign: 'center' },
  link: { paddingVertical: 10, color: colours.link },
});
