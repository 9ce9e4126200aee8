import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { BarcodeLine, BarcodeLines } from '@/scan';
import { colours } from '@/ui/colours';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { StockProduct } from '../cache/product';
import { ProductCard } from '../product/ProductCard';

interface SubmittedCardProps {
  product: StockProduct;
  amount?: number | string;
  /** How they were booked; what is missing is left out. */
  facts: (string | undefined)[];
  handler?: string;
  barcodes: string[];
  /** What the open card shows of the product. */
  header: AttrColumn[];
}

const renderLine = (barcode: string) => <BarcodeLine key={barcode} barcode={barcode} />;

/** Goods of one product, as they were submitted. */
export const SubmittedCard = ({ product, amount, facts, handler, barcodes, header }: SubmittedCardProps) => (
  <ProductCard
    product={product}
    figure={`数量:${amount ?? ''}`}
    header={[]}
    headerAll={header}
    above={
      <View style={styles.facts}>
        {facts.filter(isDataValid).map((fact, index) => (
          <Text key={index} style={styles.fact}>
            {fact}
          </Text>
        ))}
        <Text style={[text.note, styles.handler]}>经手人:{isDataValid(handler) ? handler : '无'}</Text>
      </View>
    }
    below={(isOpen) => (
      <BarcodeLines barcodes={isOpen ? barcodes : barcodes.slice(0, 1)} renderLine={renderLine} />
    )}
  />
);

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, marginBottom: 6 },
  fact: {
    ...text.note,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: colours.blue,
    color: colours.link,
  },
  handler: { marginLeft: 'auto' },
});
