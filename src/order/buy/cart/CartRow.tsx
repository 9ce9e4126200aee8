import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { times } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { AttributeColumn, ProductRow } from '../../records';
import { ProductCard, ProductTitle } from '../ProductCard';
import { productName } from '../quantities';
import { QuantityStepper, type QuantityActions } from '../QuantityStepper';

interface CartRowProps {
  row: ProductRow;
  typeName: string;
  columns: AttributeColumn[];
  isPicked: boolean;
  /** What can be done with a row. Always the same record, so that rows that did not change are not redrawn. */
  on: QuantityActions & {
    pick(row: ProductRow): void;
    remove(row: ProductRow): void;
    open(row: ProductRow): void;
    collect(row: ProductRow): void;
  };
}

/** A configured door in the cart. */
export const CartRow = memo(({ row, typeName, columns, isPicked, on }: CartRowProps) => {
  const isSpecial = Number(row.config_mode) === 2;
  return (
    <ProductCard
      row={row}
      columns={columns}
      onPress={() => on.open(row)}
      head={
        <Touch
          aria-label="选择"
          role="checkbox"
          aria-checked={isPicked}
          hitSlop={{ top: 12, bottom: 4 }}
          style={[basestyle.horizontal, styles.head]}
          onPress={() => on.pick(row)}
        >
          <Tick isOn={isPicked} />
          <Text style={[styles.tag, isSpecial ? styles.special : styles.regular]}>
            {isSpecial ? '特殊' : '常规'}
          </Text>
          <ProductTitle>
            {typeName} {productName(row)}
          </ProductTitle>
          <IconFont
            name="add-to"
            size={Size(18)}
            color={colours.faint}
            aria-label="删除"
            style={styles.cross}
            onPress={() => on.remove(row)}
          />
        </Touch>
      }
    >
      <QuantityStepper row={row} least={1} on={on} />
      <View style={styles.prices}>
        <Text numberOfLines={1} style={styles.price}>
          ￥{row.uint_price}
        </Text>
        <Text numberOfLines={1} style={styles.price}>
          共计:<Text style={styles.total}>￥{times(row.amount, row.uint_price) || ''}</Text>
        </Text>
      </View>
      <Touch hitSlop={10} style={basestyle.horizontal} onPress={() => on.collect(row)}>
        <IconFont name="favorite" size={Size(15)} color={colours.orange} />
        <Text style={styles.collect}>收藏</Text>
      </Touch>
    </ProductCard>
  );
});

const styles = StyleSheet.create({
  head: { gap: 8 },
  tag: { ...text.tag, paddingHorizontal: 5, borderRadius: 3, overflow: 'hidden' },
  special: { backgroundColor: colours.orange },
  regular: { backgroundColor: colours.blue },
  cross: { transform: [{ rotate: '45deg' }] },
  prices: { flex: 1 },
  price: text.note,
  total: { color: colours.red },
  collect: { ...text.note, marginLeft: 4 },
});
