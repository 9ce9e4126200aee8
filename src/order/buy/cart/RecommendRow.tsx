import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import type { AttributeColumn, ProductRow } from '../../records';
import { CardButton, ProductCard, ProductTitle, TitleBar } from '../ProductCard';
import { productName } from '../quantities';
import { QuantityStepper, type QuantityActions } from '../QuantityStepper';

interface RecommendRowProps {
  row: ProductRow;
  typeName: string;
  columns: AttributeColumn[];
  /** Always the same record, so that rows that did not change are not redrawn. */
  on: QuantityActions & {
    open(row: ProductRow): void;
    order(row: ProductRow): void;
    add(row: ProductRow): void;
  };
}

/** A door that the order system recommends. */
export const RecommendRow = memo(({ row, typeName, columns, on }: RecommendRowProps) => (
  <ProductCard
    row={row}
    columns={columns}
    onPress={() => on.open(row)}
    head={
      <View style={basestyle.horizontal}>
        <TitleBar />
        <ProductTitle>
          {typeName}
          {'  '}
          {productName(row)}
        </ProductTitle>
        <Text style={styles.text}>
          预算价:<Text style={styles.price}>￥{row.uint_price}</Text>
        </Text>
      </View>
    }
  >
    <QuantityStepper row={row} on={on} />
    <View style={styles.space} />
    <CardButton text="下单" onPress={() => on.order(row)} />
    <CardButton filled text="添加购物车" onPress={() => on.add(row)} />
  </ProductCard>
));

const styles = StyleSheet.create({
  text: { ...text.note, marginLeft: 8 },
  price: { color: colours.red },
  space: { flex: 1 },
});
