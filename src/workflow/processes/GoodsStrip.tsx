import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { FlowList } from '@/ui/list/FlowList';
import { text } from '@/ui/text';
import { getVlaue } from '../list/getVlaue';
import type { Choice } from '../records';

export interface Goods {
  lbTransportationMethod?: Choice;
  lbGoodsName?: string;
  lbGoodsModel?: string;
  lbGoodsMoney?: number;
  lbGoodsUnitPrice?: number;
  lbGoodsQuantity?: string;
  lbInternalShippingCompany?: Choice;
}

const Figure = ({ value, caption }: { value: string; caption: string }) => (
  <View style={styles.figure}>
    <Text numberOfLines={1} style={[text.value, styles.value]}>
      {value}
    </Text>
    <Text style={text.note}>{caption}</Text>
  </View>
);

const GoodsCard = ({ goods }: { goods: Goods }) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Text style={[text.tag, styles.tag]}>{getVlaue(goods.lbTransportationMethod)}</Text>
      <Text numberOfLines={1} style={[text.value, styles.name]}>
        {getVlaue(goods.lbGoodsName)}
      </Text>
    </View>
    <Text numberOfLines={1} style={text.note}>
      规格型号：{getVlaue(goods.lbGoodsModel)}
    </Text>
    <View style={styles.figures}>
      <Figure value={`¥${getVlaue(goods.lbGoodsMoney)}`} caption="金额 (元)" />
      <Figure value={`¥${getVlaue(goods.lbGoodsUnitPrice)}`} caption="单价 (元)" />
      <Figure value={getVlaue(goods.lbGoodsQuantity)} caption="数量" />
    </View>
  </View>
);

/** The goods of a declaration, side by side. There may be hundreds: more are drawn where the user comes to their end. */
export function GoodsStrip({ goods }: { goods: Goods[] }) {
  const [drawn, draw] = useState(8);
  return (
    goods.length > 0 && (
      <FlowList
        horizontal
        rows={goods.slice(0, drawn)}
        drawRow={(one) => <GoodsCard goods={one} />}
        onEndReached={drawn < goods.length ? () => draw(drawn + 8) : undefined}
        onEndReachedThreshold={2}
        rowsStyle={styles.strip}
      />
    )
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  card: { width: 250, gap: 6, padding: 10, borderRadius: 6, backgroundColor: colours.tint },
  header: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tag: {
    paddingHorizontal: 5,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: colours.lightBlue,
    color: colours.link,
  },
  name: { flex: 1 },
  figures: { flexDirection: 'row', gap: 8 },
  figure: { flexGrow: 1 },
  value: { fontWeight: 'bold' },
});
