import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { looksSame } from '@/ui/looksSame';
import { text } from '@/ui/text';
import { GoodsLine } from '../GoodsLine';
import type { MatchedProduct, UnmatchedCodes } from './PrefixCache';
import type { PrefixProducts } from './PrefixProducts';
import { extraWidth, TypedPrice } from './TypedPrice';

/** The codes of one product, or of one prefix that has none. */
export type PrefixScans<Product> = MatchedProduct<Product> | UnmatchedCodes;

export const isMatched = <Product,>(scans: PrefixScans<Product>): scans is MatchedProduct<Product> =>
  'product' in scans;

interface PrefixRowProps<Product extends object> {
  scans: PrefixScans<Product>;
  products: PrefixProducts<Product>;
  isChosen: boolean;
  onPress(): void;
  /** The user has typed a price to its end, or scanned a code into its field. */
  onEnter(code: string): void;
}

/** It is drawn again when it looks different, and not with every code that comes in. */
export const PrefixRow = memo(function PrefixRow({ scans, products, onEnter, ...line }: PrefixRowProps<any>) {
  const { cache, extra, nameOf } = products;
  const name = isMatched(scans) ? nameOf(scans.product) : scans.type;
  return (
    <GoodsLine {...line} name={name} amount={scans.codes.length}>
      {!isMatched(scans) ? (
        <Text style={styles.value}>匹配失败</Text>
      ) : extra.fixed ? (
        <Text style={styles.value}>{scans.extra}</Text>
      ) : (
        <TypedPrice
          title={`${name}${extra.title}`}
          value={scans.extra}
          onType={(value) => void cache.setExtra(scans.key, value)}
          onEnter={onEnter}
        />
      )}
    </GoodsLine>
  );
}, looksSame);

const styles = StyleSheet.create({
  value: { ...text.value, width: extraWidth, color: colours.warning, textAlign: 'center' },
});
