import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { sum } from '@/kit/money';
import { GoodsLine, GoodsTitles } from '@/scan';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { looksSame } from '@/ui/looksSame';
import { Touch } from '@/ui/press/Touch';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { parseProductContent, type StockProduct } from '../cache/product';
import type { ScanGroup } from '../cache/ScanCache';
import type { KeyFamily } from '../product/productFields';
import { attributeOf } from './scanItems';

/** A price has its room, and so has a long caption. */
const widthOf = ({ title = '' }: AttrColumn) => Math.max(50, Size(13) * title.length + 4);
const editWidth = 30;

interface Prices {
  prices: AttrColumn[];
}

/** The captions above the scanned goods. */
export const GoodsTitle = ({ prices }: Prices) => (
  <GoodsTitles>
    {prices.map((column) => (
      <Text key={column.title} style={[styles.title, { width: widthOf(column) }]}>
        {column.title}
      </Text>
    ))}
    <View style={styles.edit} />
  </GoodsTitles>
);

const Price = ({ column, product }: { column: AttrColumn; product: StockProduct }) => {
  const value = product[column.label ?? ''];
  const width = widthOf(column);
  if (column.render) return <View style={{ width }}>{column.render(value, product)}</View>;
  return (
    <Text numberOfLines={1} style={[text.value, styles.price, { width }]}>
      {String(value ?? '')}
    </Text>
  );
};

/** The product of a row, if it has one. */
export const productOf = (row?: ScanGroup) =>
  row?.issuccess === 1 ? parseProductContent(row.countent) : undefined;

interface GoodsRowProps extends Prices {
  row: ScanGroup;
  family: KeyFamily;
  /** What became of the barcodes. */
  outcome: string;
  isChosen: boolean;
  onPress(): void;
  /** The user wants to change a price. */
  onEdit(): void;
}

/**
 * The barcodes of one product, or of one type that has none. It is drawn again when it looks different, and not with
 * every barcode that comes in.
 */
export const GoodsRow = memo(function GoodsRow({ row, family, outcome, prices, ...look }: GoodsRowProps) {
  const { onEdit, ...line } = look;
  const product = productOf(row);
  const code = product?.[family === 'dealer' ? 'product_code' : 'productCode'];
  return (
    <GoodsLine {...line} name={(Boolean(code) && attributeOf(product!, family)) || row.type} amount={row.num}>
      {product ? (
        <Touch aria-label="编辑价格" onPress={onEdit} style={styles.prices}>
          {prices.map((column) => (
            <Price key={column.title} column={column} product={product} />
          ))}
          <View style={styles.edit}>
            <IconFont name="xiepinglun" size={Size(14)} color={colours.blue} />
          </View>
        </Touch>
      ) : (
        <Text style={[text.value, styles.failed, { width: sum(prices.map(widthOf)) + editWidth }]}>
          {outcome}
        </Text>
      )}
    </GoodsLine>
  );
}, looksSame);

const styles = StyleSheet.create({
  title: { ...text.note, textAlign: 'center' },
  prices: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  price: { textAlign: 'center' },
  edit: { width: editWidth, alignItems: 'center' },
  failed: { color: colours.warning, textAlign: 'center' },
});
