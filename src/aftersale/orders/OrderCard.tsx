import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { useRowState } from '@/ui/list/rowState';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { AfterSaleOrderLine, WorkOrderEntry } from './orderLine';
import { WorkOrders } from './WorkOrders';

interface OrderCardProps {
  line: AfterSaleOrderLine;
  isChosen: boolean;
  onChoose(): void;
  showDetail(workOrder: WorkOrderEntry): void;
}

/** A line of an order that can be chosen, with its work orders below it on request. */
export function OrderCard({ line, isChosen, onChoose, showDetail }: OrderCardProps) {
  const [isOpen, setOpen] = useRowState('workOrders', false);
  return (
    <View style={styles.card}>
      <Touch role="checkbox" aria-checked={isChosen} onPress={onChoose} style={styles.head}>
        <Tick isOn={isChosen} />
        <Text style={[text.body, styles.order]}>
          {line.orderNum}
          <Text style={text.note}>{`\u00a0/\u00a0${line.customer ?? ''}`}</Text>
        </Text>
        <Text style={text.note}>
          {'订货总数\u00a0'}
          <Text style={styles.count}>{line.order_count}</Text>
        </Text>
      </Touch>
      <View style={styles.facts}>
        <Fields
          columns={2}
          fields={[
            ['订货区域', line.order_area],
            ['订货部门', line.order_dept],
            ['业务经手人', line.manager],
            ['下单日期', line.order_date],
          ]}
          style={styles.fields}
        />
        <Touch
          aria-label="工单"
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
          style={[styles.toggle, isOpen && styles.turned]}
        >
          <IconFont name="sanjiaoxingxia" size={12} color={isOpen ? colours.blue : colours.faint} />
        </Touch>
      </View>
      {isOpen && <WorkOrders workOrders={line.gdh_detail} showDetail={showDetail} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, paddingBottom: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 12 },
  order: { flex: 1 },
  count: { color: colours.ink },
  facts: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingBottom: 8 },
  fields: { flex: 1 },
  toggle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
});
