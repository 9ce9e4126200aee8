import { StyleSheet, View } from 'react-native';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { NoScaleText } from '@/ui/list/NoScaleText';
import { text } from '@/ui/text';
import { Legend } from './Legend';
import { quantityRatio, stageColours } from './quantities';

type Head = Record<string, any>;

const columns = [
  { title: '开工比例', quantity: '开工量', label: 'lot_total', date: 'lotdata', color: stageColours.started },
  {
    title: '完工比例',
    quantity: '完工量',
    label: 'instore_total',
    date: 'instore_date',
    color: stageColours.finished,
  },
  {
    title: '装车比例',
    quantity: '装车量',
    label: 'outstore_total',
    date: 'outstore_date',
    color: stageColours.loaded,
  },
  { title: '结存比例', quantity: '结存量', label: 'jiecun', date: '', color: stageColours.balance },
];

const height = 140;
/** Above this a value has no room over its column. */
const highest = 125;

/** How much of an order is started, finished, loaded and left over, and since when. */
export const OrderBarChart = ({ orderData }: { orderData?: Head }) =>
  orderData ? (
    <View style={styles.chart}>
      <View style={styles.columns}>
        {columns.map(({ title, label, color }) => {
          const value = orderData[label];
          const share = quantityRatio(value, orderData.total_amount);
          const filled = height * Math.min(1, Math.max(0, share));
          const isHigh = filled > highest;
          const number = <NoScaleText style={[styles.value, isHigh && styles.inside]}>{value}</NoScaleText>;
          return (
            <View key={title} style={styles.cell}>
              <NoScaleText style={text.note}>{wholeNumber(orderData.total_amount)}</NoScaleText>
              <View style={styles.box}>
                {!isHigh && number}
                <View style={{ height: filled, backgroundColor: color }}>{isHigh && number}</View>
              </View>
            </View>
          );
        })}
      </View>
      <View style={styles.names}>
        {columns.map(({ title, date }) => (
          <View key={title} style={styles.cell}>
            <NoScaleText style={text.note}>{title}</NoScaleText>
            <NoScaleText numberOfLines={2} style={styles.date}>
              {orderData[date]}
            </NoScaleText>
          </View>
        ))}
      </View>
      <View style={styles.legend}>
        {columns.map(({ quantity, color }) => (
          <Legend key={quantity} color={color} text={quantity} />
        ))}
      </View>
    </View>
  ) : null;

const line = '#E0E0E0';

const styles = StyleSheet.create({
  chart: { padding: 12, backgroundColor: colours.white },
  columns: { flexDirection: 'row', borderLeftWidth: 1, borderBottomWidth: 1, borderColor: line },
  cell: { flex: 1, alignItems: 'center' },
  box: {
    width: 36,
    height,
    justifyContent: 'flex-end',
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: line,
  },
  value: { ...text.tag, color: colours.label, textAlign: 'center' },
  inside: { color: colours.white },
  names: { flexDirection: 'row', marginTop: 6 },
  date: { ...text.tag, color: colours.label, textAlign: 'center' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 14, marginTop: 8 },
});
