import { StyleSheet, Text, View } from 'react-native';
import { Fields } from '@/ui/Fields';
import { text } from '@/ui/text';
import { OrderProgress } from '../charts/OrderProgress';
import type { PlacedLine } from './orderDetail';

interface LineSummaryProps {
  line: PlacedLine;
  /** Whose state counts: that of the order, or of the line itself. */
  order: { state_code?: unknown };
}

/** How far a line is, and what was ordered. */
export const LineSummary = ({ line, order }: LineSummaryProps) => (
  <>
    <View style={styles.progress}>
      <OrderProgress orderData={order} rowData={line} />
      <Text style={text.note}>结存量({line.jiecunnum})</Text>
    </View>
    <Fields
      columns={2}
      empty=""
      fields={[
        ['花色', line.huase],
        ['铰链', line.jiaolian],
        ['开向', line.kaixiang],
        ['体积', line.unitcube],
        ['规格', line.guige],
      ]}
    />
  </>
);

const styles = StyleSheet.create({
  progress: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    rowGap: 4,
    marginBottom: 8,
  },
});
