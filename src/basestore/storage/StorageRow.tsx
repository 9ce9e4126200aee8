import { StyleSheet, View } from 'react-native';
import {
  AreaPriceTable,
  getHeader,
  ProductCard,
  ShowEditItem,
  type AreaPrice,
  type StockProduct,
} from '@/stock/parts';
import type { StorageKind } from './BaseStoreStorage';

/** What goods are taken in for, this month and the next one. */
export interface PriceEdits {
  price?: number | string;
  nextPrice?: number | string;
}

interface StoredProduct extends StockProduct, PriceEdits {
  /** How many there are. */
  balance?: number | string;
  /** How many there were when the month began, or how many came or went. */
  quantity?: number | string;
}

export interface StoredGoods extends StoredProduct {
  /** What comes and goes has its attributes beside the others. */
  product?: StoredProduct | null;
  regionPrice?: AreaPrice[] | null;
}

const { header, headerAll } = getHeader('proInfo');
const prices = { price: '本月入库单价：', nextPrice: '下月入库单价：' };

interface StorageRowProps {
  goods: StoredGoods;
  kind: StorageKind;
  onEdit(changes: PriceEdits): void;
}

export function StorageRow({ goods, kind, onEdit }: StorageRowProps) {
  const product: StoredProduct = (kind === 'income' ? goods : goods.product) ?? {};
  const amount = kind === 'kucun' ? product.balance : product.quantity;
  return (
    <ProductCard
      product={product}
      figure={`数量: ${amount ?? ''}`}
      header={header}
      headerAll={headerAll}
      below={(isOpen) => (
        <>
          {kind === 'qichu' && (
            <View style={styles.prices}>
              {(['price', 'nextPrice'] as const).map((field) => (
                <ShowEditItem
                  key={field}
                  autoWidth
                  style={styles.price}
                  label={prices[field]}
                  value={product[field]}
                  onChangeText={(typed) => onEdit({ [field]: typed })}
                />
              ))}
            </View>
          )}
          {isOpen && <AreaPriceTable data={goods.regionPrice} style={styles.areas} />}
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', flexWrap: 'wrap' },
  areas: { marginTop: 8 },
  // Side by side only where a long price has room.
  price: { flexGrow: 1, flexBasis: 200 },
});
