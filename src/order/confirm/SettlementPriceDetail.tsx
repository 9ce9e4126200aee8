import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { bySquare, type SettlementPriceData } from './settlementPrice';

interface SettlementPriceDetailProps {
  data: SettlementPriceData;
  handler?: string | null;
}

/** A settlement price to read, in pairs of a title and a value. */
export function SettlementPriceDetail({ data, handler }: SettlementPriceDetailProps) {
  const isBySquare = data.priceMethod === bySquare;
  const pairs: [title: string, value: unknown, shown?: boolean][] = [
    ['计价方式', data.priceMethod],
    ['平方单价(元/平)', data.squarePrice, isBySquare],
    ['成品销售单价(元/樘)', data.salesPrice],
    ['增配加价(元/樘)', data.accessoryPrice, isBySquare],
    ['组件销售单价(元/樘)', data.componentPrice],
    ['销售单价是否含配件', data.isAccessories],
    ['销售单价是否含税', data.isIncludeTax],
    ['销售单价是否含\n运费/居间/安装', data.isFreight],
    ['实际业务经手人', handler || '无'],
    ['价格信息备注', data.priceRemark],
  ];
  return (
    <View style={styles.pairs}>
      {pairs
        .filter(([, , shown = true]) => shown)
        .map(([title, value]) => (
          <View key={title} style={styles.pair}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.value}>{String(value ?? '')}</Text>
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pairs: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  pair: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 6 },
  title: { color: '#798AA5', fontSize: Size(12), lineHeight: Size(17) },
  value: { flex: 1, color: '#28314E', fontSize: Size(13), lineHeight: Size(18) },
});
