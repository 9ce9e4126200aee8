import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { Touch } from '@/ui/press/Touch';
import { getVlaue } from './getVlaue';

type Goods = Record<string, unknown>;

const Figure = ({ value, caption }: { value: string; caption: string }) => (
  <View style={styles.figure}>
    <Text numberOfLines={1} style={styles.value}>
      {value}
    </Text>
    <Text style={styles.caption}>{caption}</Text>
  </View>
);

const GoodsCard = ({ goods, onPress }: { goods: Goods; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.card}>
    <View style={styles.header}>
      <Text style={styles.tag}>{getVlaue(goods.lbTransportationMethod)}</Text>
      <Text numberOfLines={1} style={styles.name}>
        {getVlaue(goods.lbGoodsName)}
      </Text>
    </View>
    <Text numberOfLines={1} style={styles.caption}>
      规格型号：{getVlaue(goods.lbGoodsModel)}
    </Text>
    <View style={styles.figures}>
      <Figure value={`¥${getVlaue(goods.lbGoodsMoney)}`} caption="金额 (元)" />
      <Figure value={`¥${getVlaue(goods.lbGoodsUnitPrice)}`} caption="单价 (元)" />
      <Figure value={getVlaue(goods.lbGoodsQuantity)} caption="数量" />
    </View>
  </Touch>
);

/** The goods of a declaration, side by side. */
export const GoodsStrip = ({ goods, onPress }: { goods: Goods[]; onPress(): void }) =>
  goods.length > 0 && (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {goods.map((one, index) => (
        <GoodsCard key={index} goods={one} onPress={onPress} />
      ))}
    </ScrollView>
  );

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  card: { width: 250, gap: 6, padding: 10, borderRadius: 6, backgroundColor: '#F5F8FC' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tag: {
    paddingHorizontal: 5,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#E1EEFF',
    color: '#3689F5',
    fontSize: Size(11),
    lineHeight: Size(17),
  },
  name: { flex: 1, color: '#1F2633', fontSize: Size(13), lineHeight: Size(19) },
  caption: { color: '#94A3B5', fontSize: Size(11), lineHeight: Size(16) },
  figures: { flexDirection: 'row', gap: 8 },
  figure: { flexGrow: 1 },
  value: { color: '#445168', fontSize: Size(13), lineHeight: Size(19), fontWeight: 'bold' },
});
