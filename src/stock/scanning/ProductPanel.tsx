import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { ProAttrTable, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { StockProduct } from '../cache/product';

interface ProductPanelProps {
  /** How many pieces of it were scanned. */
  count: number;
  /** What became of them. */
  result: string;
  /** The work order, where goods are told apart by it. */
  gdcode?: string;
  product?: StockProduct | null;
  header: AttrColumn[];
  /** What the goods are booked with. */
  children: ReactNode;
}

/** How many attributes show while the panel is folded: the list below it must stay in sight. */
const first = 6;

/** The product that was scanned last, or that the user looks at. */
export function ProductPanel({ count, result, gdcode, product, header, children }: ProductPanelProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.panel}>
      <View style={[basestyle.item_space_between_row, styles.head]}>
        <View style={[basestyle.horizontal, styles.title]}>
          <Text style={text.heading}>产品信息({count})</Text>
          {isDataValid(product?.dingdanlb) && (
            <Text style={basestyle.dynamicText}>{String(product.dingdanlb)}</Text>
          )}
        </View>
        <Text style={[styles.result, result === '匹配成功' && { backgroundColor: '#10dbdd' }]}>{result}</Text>
      </View>
      {gdcode !== undefined && <Text style={styles.order}>工单号:{gdcode}</Text>}
      {product && (
        <>
          <ProAttrTable header={isOpen ? header : header.slice(0, first)} rowData={product} defaultValue="" />
          <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} style={styles.fold} />
        </>
      )}
      <View style={styles.lines}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 8, paddingHorizontal: 12, paddingBottom: 8, backgroundColor: colours.white },
  head: { minHeight: 40 },
  title: { flexShrink: 1, gap: 6 },
  result: { ...basestyle.dynamicText, backgroundColor: '#ee6d2d' },
  order: { ...text.value, marginBottom: 6 },
  fold: { minHeight: 32 },
  lines: { flexDirection: 'row', flexWrap: 'wrap' },
});
