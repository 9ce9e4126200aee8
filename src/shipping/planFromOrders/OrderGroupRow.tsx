import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { useRowState } from '@/ui/list/rowState';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { SelectMark } from '../kit/SelectMark';
import type { PlanLine } from '../records';
import type { GroupSelection, OrderGroup } from './GroupSelection';

interface OrderGroupRowProps {
  group: OrderGroup;
  /** Holds its lines. Whoever owns it redraws this with it. */
  selection: GroupSelection;
  onPick(group: OrderGroup): void;
  /** Sees to it that the lines are there; false when there are none to show. */
  onOpen(group: OrderGroup): Promise<boolean>;
  renderLine(line: PlanLine): ReactNode;
}

/** An order to ship from. Open, it shows its lines. */
export function OrderGroupRow({ group, selection, onPick, onOpen, renderLine }: OrderGroupRowProps) {
  const [isUnfolded, setOpen] = useRowState('lines', false);
  // After a reload another order may stand here, whose lines nobody has asked for.
  const lines = isUnfolded ? selection.linesOf(group) : [];
  const isOpen = lines.length > 0;
  const toggle = async () => setOpen(!isOpen && (await onOpen(group)));
  const { orderNo, fieldType, baseName, customerName, deptName } = group;
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <SelectMark name={orderNo} mark={selection.markOf(group)} onPress={() => onPick(group)} />
        <Touch aria-expanded={isOpen} onPress={toggle} style={styles.group}>
          <View style={styles.line}>
            <Text style={styles.number}>{orderNo}</Text>
            <IconFont name="sanjiaoxingxia" size={10} color={colours.faint} style={isOpen && styles.up} />
          </View>
          <View style={styles.line}>
            <Text style={text.label}>项次：{group.totalItem}</Text>
            <Text style={text.label}>数量：{group.deliveryNumber}</Text>
            <Text style={styles.fee}>￥{selection.feeOf(group)}</Text>
          </View>
          <View style={styles.line}>
            <Text style={text.value}>{baseName}</Text>
            {isDataValid(fieldType) && <Text style={text.value}>{fieldType}</Text>}
          </View>
          <Fields
            fields={[
              ['客户', customerName],
              ['部门', deptName],
            ]}
          />
        </Touch>
      </View>
      {lines.map((line) => (
        <View key={`${line.orderItem}-${line.oebLot}`} style={styles.product}>
          {renderLine(line)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, paddingHorizontal: 12 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 10, paddingVertical: 12 },
  group: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  number: { ...text.heading, flex: 1 },
  fee: { ...text.price, marginLeft: 'auto' },
  up: { transform: [{ rotate: '180deg' }] },
  product: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
});
