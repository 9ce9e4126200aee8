import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { FoldCard } from '@/ui/FoldCard';
import { ProductAttr, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { formatProInfoTitle } from './formatProInfoTitle';

interface ProductCardProps<Product> {
  product: Product;
  /** Its attributes in one line, if not the usual ones. */
  title?: string;
  /** Stands in front of the title, such as a tick. */
  mark?: ReactNode;
  /** Stands at the right of the title, such as "数量:3". */
  figure?: string;
  figureColor?: string;
  /** The attributes that the card shows at first, and all of them. */
  header: AttrColumn[];
  headerAll: AttrColumn[];
  /** Stand between the title and the attributes, and below these. */
  above?: ReactNode;
  below?(isOpen: boolean): ReactNode;
  /** For the columns that draw a way to split the quantity. */
  onSplitNum?(): void;
  /** Stand beside "更多". */
  buttons?: ReactNode;
  /** A tap anywhere opens and folds it. */
  foldsByTap?: boolean;
}

/** A product in a list: its title, a figure, and its attributes, all of which "更多" shows. */
export const ProductCard = <Product extends object>({
  product,
  title = formatProInfoTitle(product),
  mark,
  figure,
  figureColor,
  header,
  headerAll,
  above,
  below,
  onSplitNum,
  ...card
}: ProductCardProps<Product>) => (
  <FoldCard {...card}>
    {(isOpen) => (
      <>
        <View style={styles.head}>
          {mark}
          <Text style={styles.title}>{title}</Text>
          {figure !== undefined && (
            <Text style={[text.figure, figureColor && { color: figureColor }]}>{figure}</Text>
          )}
        </View>
        {above && <View style={styles.above}>{above}</View>}
        <ProductAttr header={isOpen ? headerAll : header} rowData={product} onSplitNum={onSplitNum} />
        {below?.(isOpen)}
      </>
    )}
  </FoldCard>
);

const styles = StyleSheet.create({
  head: { ...basestyle.row, alignItems: 'flex-start', gap: 8, marginBottom: 6 },
  title: { ...text.heading, flex: 1 },
  // As high as a line of the attributes.
  above: { justifyContent: 'center', minHeight: Size(22) },
});
