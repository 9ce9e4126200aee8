import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface BarcodeLineProps {
  barcode: string;
  color?: string;
  /** Stands behind the code, such as what came of it. */
  children?: ReactNode;
}

export const BarcodeLine = ({ barcode, color = colours.blue, children }: BarcodeLineProps) => (
  <View style={styles.line}>
    <View style={[styles.bar, { backgroundColor: color }]} />
    <Text selectable style={[text.value, styles.code]}>
      {barcode}
    </Text>
    {children}
  </View>
);

interface BarcodeLinesProps {
  barcodes: string[];
  renderLine(barcode: string): ReactNode;
}

/** A product may have thousands of barcodes, which a phone does not draw at once. */
const step = 50;

/** The barcodes of one product, the first of them at once. */
export function BarcodeLines({ barcodes, renderLine }: BarcodeLinesProps) {
  const [shown, setShown] = useState(step);
  const rest = barcodes.length - shown;
  return (
    <>
      {barcodes.slice(0, shown).map(renderLine)}
      {rest > 0 && (
        <Touch style={styles.more} onPress={() => setShown(shown + step)}>
          <Text style={[text.value, { color: colours.link }]}>还有{rest}个条码</Text>
        </Touch>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  bar: { width: 3, height: 12, borderRadius: 2 },
  code: { flex: 1 },
  more: { alignItems: 'center', justifyContent: 'center', minHeight: 40 },
});
