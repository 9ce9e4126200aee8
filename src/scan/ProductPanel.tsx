import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { ProAttrTable, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';

interface ProductPanelProps {
  /** How many pieces of it were scanned. */
  count: number;
  /** What became of them. */
  result: string;
  /** Stands behind the title, such as the kind of order. */
  tag?: unknown;
  /** A line of its own above the attributes. */
  note?: string;
  product?: object | null;
  header: AttrColumn[];
  /** What stands below the attributes. */
  children: ReactNode;
}

/** How many attributes show while the panel is folded: the list below it must stay in sight. */
const first = 6;

/** The product that was scanned last, or that the user looks at. */
export function ProductPanel({ count, result, tag, note, product, header, children }: ProductPanelProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.panel}>
      <View style={[basestyle.item_space_between_row, styles.head]}>
        <View style={[basestyle.horizontal, styles.title]}>
          <Text style={text.heading}>产品信息({count})</Text>
          {isDataValid(tag) && <Text style={basestyle.dynamicText}>{String(tag)}</Text>}
        </View>
        <Text style={[styles.result, result === '匹配成功' && { backgroundColor: '#10dbdd' }]}>{result}</Text>
      </View>
      {note !== undefined && <Text style={styles.note}>{note}</Text>}
      {product && (
        <>
          <ProAttrTable header={isOpen ? header : header.slice(0, first)} rowData={product} defaultValue="" />
          {header.length > first && (
            <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} style={styles.fold} />
          )}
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
  // To be read at arm's length, with the scanner in the hand.
  result: { ...basestyle.dynamicText, ...text.heading, color: colours.white, backgroundColor: '#ee6d2d' },
  note: { ...text.value, marginBottom: 6 },
  fold: { minHeight: 32 },
  lines: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4 },
});
