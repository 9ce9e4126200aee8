import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { PickMark } from '@/ui/marks/PickMark';
import { RingChart } from '@/ui/marks/RingChart';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OrderRow, Role } from '../records';
import { MaterialTag } from '../views/MaterialTag';
import { getStatusColor } from '../views/progress';
import { loadedShare, quantities, road, stages } from './orderRows';

interface OrderStatusRowProps {
  order: OrderRow;
  roleType: Role;
  onPress(): void;
  isSelected: boolean;
  /** Without it the order can't be picked. */
  onSelect?(): void;
}

/** An order with its progress: in numbers for the staff, as a road for dealers. */
export const OrderStatusRow = ({ order, roleType, onPress, isSelected, onSelect }: OrderStatusRowProps) => (
  <Touch holdsButtons={Boolean(onSelect)} style={styles.row} onPress={onPress}>
    <View style={[basestyle.horizontal, styles.head]}>
      {onSelect && <PickMark name={order.oea01} isPicked={isSelected} onPress={onSelect} />}
      <View style={[styles.mark, { backgroundColor: getStatusColor(order) }]} />
      <Text style={styles.number}>{order.oea01}</Text>
      {isDataValid(order.isSatisfy) && <MaterialTag satisfied={order.isSatisfy === '是'} />}
    </View>
    <View style={[basestyle.horizontal, styles.head]}>
      <Text style={styles.customer}>{order.customer_name}</Text>
      {roleType === 'out' && (
        <Text style={styles.text}>
          订单量 <Text style={styles.count}>{order.oea0012 || 0}</Text>
        </Text>
      )}
    </View>
    {roleType === 'in' ? <Numbers order={order} /> : <Road order={order} />}
  </Touch>
);

/** It gets smaller where long numbers would leave the ring. */
const Loaded = ({ text }: { text: string }) => (
  <Text style={[styles.loaded, { fontSize: Math.min(12, 90 / text.length) }]}>{text}</Text>
);

const Numbers = ({ order }: { order: OrderRow }) => (
  <View style={[basestyle.horizontal, styles.numbers]}>
    <RingChart
      series={[Number(order.outstore_total)]}
      count={Number(order.oea0012)}
      colors={[colours.blue]}
      radius={34}
      width={6}
      renderChild={() => (
        <>
          <Loaded text={`${order.outstore_total || 0}/${order.oea0012 || 0}`} />
          <Text style={styles.share}>{loadedShare(order)}%</Text>
        </>
      )}
    />
    <View style={styles.quantities}>
      {quantities.map(({ title, label, color }) => (
        <View key={label} style={[basestyle.horizontal, styles.quantity]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={styles.text}>
            {title} <Text style={styles.count}>{String(order[label] || 0)}</Text>
          </Text>
        </View>
      ))}
    </View>
  </View>
);

const Road = ({ order }: { order: OrderRow }) => (
  <View style={styles.road}>
    <View style={basestyle.horizontal}>
      {stages.map(({ title, label, color }) => (
        <View key={label} style={styles.stage}>
          <Text style={[styles.stageCount, { color: Number(order[label]) ? color : colours.faint }]}>
            {String(order[label] || 0)}
          </Text>
          <Text style={styles.text}>{title}</Text>
        </View>
      ))}
    </View>
    <View style={styles.track}>
      {road(order).map(([color, count]) => (
        <View key={color} style={{ flex: count, backgroundColor: color }} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { marginBottom: 8, padding: 12, backgroundColor: colours.white },
  head: { gap: 8 },
  mark: { width: 4, height: 14, borderRadius: 2 },
  number: { ...text.heading, flex: 1 },
  customer: { ...text.label, flex: 1, marginTop: 4 },
  numbers: { gap: 14, marginTop: 8 },
  loaded: { color: colours.ink, lineHeight: 16 },
  share: {
    ...text.tag,
    paddingHorizontal: 5,
    borderRadius: 7,
    backgroundColor: colours.blue,
    overflow: 'hidden',
  },
  quantities: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  quantity: { width: '50%' },
  dot: { width: 7, height: 7, marginRight: 5, borderRadius: 3.5 },
  text: text.note,
  count: { color: colours.ink, fontWeight: 'bold' },
  road: { gap: 8, marginTop: 8 },
  track: {
    flexDirection: 'row',
    height: 8,
    borderRadius: 4,
    backgroundColor: colours.rule,
    overflow: 'hidden',
  },
  stage: { flex: 1, alignItems: 'center' },
  stageCount: text.heading,
});
