import { StyleSheet, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';
import { loadedShare } from '@/order/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { NoScaleText } from '@/ui/list/NoScaleText';
import { RingChart } from '@/ui/marks/RingChart';
import { text } from '@/ui/text';
import { Legend } from './Legend';
import { orderStateColor, quantityGap, stageColours } from './quantities';

interface OrderedPattern {
  huase?: string;
  kaixiang?: string;
}

/** An order that was placed for a building. */
export interface ProjectOrderSummary {
  oea01: string;
  customer_name?: string;
  orderstatus?: string;
  state_code?: number | string;
  /** Ordered, started, finished, loaded and left over. */
  oea0012?: number | string;
  lot_total?: number | string;
  instore_total?: number | string;
  outstore_total?: number | string;
  jiecun?: number | string;
  huase?: OrderedPattern[] | null;
}

const { ordered, started, finished, loaded, balance } = stageColours;

/** The patterns that there is room for. */
const shownOf = (patterns: OrderedPattern[]) => (patterns.length > 4 ? patterns.slice(0, 3) : patterns);

/** An order with its progress as a ring. */
export function OrderCircleChart({ rowData }: { rowData: ProjectOrderSummary }) {
  const { oea0012, lot_total, instore_total, outstore_total, jiecun } = rowData;
  const legend: [color: string, title: string, quantity: unknown][] = [
    [ordered, '订单量', oea0012 || 0],
    [started, '开工量', lot_total],
    [finished, '完工量', instore_total],
    [loaded, '装车量', outstore_total],
    [balance, '结存量', jiecun],
  ];
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <NoScaleText style={text.heading}>{rowData.oea01}</NoScaleText>
        <NoScaleText numberOfLines={1} style={styles.customer}>
          {rowData.customer_name}
        </NoScaleText>
        <NoScaleText style={[styles.state, { backgroundColor: orderStateColor(rowData.state_code) }]}>
          {rowData.orderstatus}
        </NoScaleText>
      </View>
      <View style={styles.body}>
        <View style={styles.circle}>
          <RingChart
            width={5}
            radius={41}
            cropDegree={70}
            strokeCap="circule"
            backgroundColor={ordered}
            count={wholeNumber(oea0012)}
            series={[
              wholeNumber(outstore_total),
              quantityGap(instore_total, outstore_total),
              quantityGap(lot_total, Math.max(wholeNumber(instore_total), wholeNumber(outstore_total))),
            ]}
            colors={[loaded, finished, started]}
            renderChild={() => (
              <>
                <NoScaleText style={text.note}>{`${outstore_total || 0}/${oea0012 || 0}`}</NoScaleText>
                <NoScaleText style={styles.share}>{`${loadedShare(rowData)}%`}</NoScaleText>
              </>
            )}
          />
          <NoScaleText style={styles.caption}>装车数量</NoScaleText>
        </View>
        <View style={styles.legend}>
          {legend.map(([color, title, quantity]) => (
            <Legend key={title} color={color} text={`${title}(${quantity ?? ''})`} />
          ))}
        </View>
        <View style={styles.patterns}>
          {shownOf(listOf(rowData.huase)).map(({ huase, kaixiang }, index) => (
            <NoScaleText key={index} style={text.note}>
              {isDataValid(kaixiang) ? `${huase ?? ''}/${kaixiang}` : huase}
            </NoScaleText>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 10, borderTopWidth: 1, borderColor: colours.rule },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  customer: { ...text.value, flex: 1, color: colours.link },
  state: basestyle.dynamicText,
  body: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  circle: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: ordered,
    borderRadius: 48,
  },
  share: { ...text.tag, paddingHorizontal: 5, borderRadius: 8, backgroundColor: loaded, overflow: 'hidden' },
  caption: { ...text.tag, position: 'absolute', bottom: 3, color: colours.label },
  legend: { gap: 2 },
  patterns: { flex: 1, gap: 2 },
});
