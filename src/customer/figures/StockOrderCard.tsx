import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { text } from '@/ui/text';
import type { Id } from '../records';

interface StockItem {
  xiangci?: Id;
  menkuang?: string;
  guige?: string;
  huase?: string;
  biaomian?: string;
  kaixiang?: string;
  zmjc?: Id;
}

export interface StockOrder {
  dingdanh: string;
  zmjc_amount?: Id;
  subitem?: StockItem[] | null;
}

interface StockOrderCardProps {
  order: StockOrder;
  isOpen: boolean;
  /** Absent where there is nothing more to see. */
  onFold?(): void;
}

/** An order with its first item, or with all of them. */
export const StockOrderCard = ({ order, isOpen, onFold }: StockOrderCardProps) => {
  const { dingdanh, zmjc_amount } = order;
  const items = listOf(order.subitem);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text selectable style={styles.number}>
          {dingdanh}
        </Text>
        <Text style={styles.amount}>数量({zmjc_amount ?? 0})</Text>
      </View>
      {items.slice(0, isOpen ? undefined : 1).map((item, index) => (
        <View key={index} style={styles.item}>
          <Text style={text.label}>项次{item.xiangci}</Text>
          <View style={styles.door}>
            <Text style={text.value}>{[item.menkuang, item.guige].join('')}</Text>
            <Text style={text.note}>
              {[item.huase, item.biaomian, item.kaixiang].filter(Boolean).join('\u00a0\u00a0')}
            </Text>
          </View>
          <Text style={text.label}>数量{item.zmjc}</Text>
          <View style={styles.fold}>
            {index === 0 && onFold && <FoldToggle isOpen={isOpen} onPress={onFold} />}
          </View>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, paddingHorizontal: 12 },
  head: { ...basestyle.item_space_between_row, minHeight: 44 },
  number: { ...text.heading, flexShrink: 1 },
  amount: { ...text.body, color: colours.link },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  door: { flex: 1, gap: 2, paddingVertical: 8 },
  fold: { width: Size(46) },
});
