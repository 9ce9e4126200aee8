import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours, linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { PendingOrder } from '../records';

interface PendingCardProps {
  /** What the order waits for. */
  action: '确认' | '审核';
  glyph?: GlyphName;
  order: PendingOrder;
  priceTitle?: string;
  /** How many orders wait for the same. */
  count?: number | string;
  /** Absent where the order waits for somebody else. */
  onPress?(): void;
  onPressAll?(): void;
}

/** An order that waits for the user; the first of several leads to the others. */
export const PendingCard = ({
  action,
  glyph,
  order,
  priceTitle,
  count,
  onPress,
  onPressAll,
}: PendingCardProps) => (
  <View style={styles.card}>
    <View style={basestyle.horizontal}>
      {glyph && <IconFont name={glyph} size={16} color="#64FFCF" style={styles.glyph} />}
      <Text style={styles.title}>
        待{action}
        {order.oea01}
      </Text>
      <Text style={styles.text}>{order.addtime}</Text>
    </View>
    <View style={[basestyle.horizontal, styles.details]}>
      <Text style={[styles.text, styles.facts]}>
        品类 {order.pinglei}　总数 {order.oea0012}　{priceTitle}
        <Text style={styles.price}>
          ￥{'\u00a0'}
          {order.total_amount}
        </Text>
      </Text>
      {onPress && <RowButton filled text={`去${action}`} delayPressOut={500} onPressOut={onPress} />}
    </View>
    {Number(count) > 1 && (
      <Touch delayPressOut={500} onPressOut={onPressAll} hitSlop={10} style={styles.all}>
        <Text style={[styles.text, { color: linkColor() }]}>
          共{count}单未{action}，查看全部&gt;&gt;
        </Text>
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { marginBottom: 8, paddingHorizontal: 12, paddingVertical: 8, backgroundColor: colours.white },
  glyph: { marginRight: 5 },
  title: { ...text.heading, flex: 1 },
  text: text.note,
  details: { gap: 10, marginTop: 4 },
  facts: { flex: 1 },
  price: { color: '#FF0000' },
  all: { alignSelf: 'flex-end', marginTop: 6 },
});
