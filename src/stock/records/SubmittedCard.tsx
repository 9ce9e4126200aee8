import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldCard } from '@/ui/FoldCard';
import { text } from '@/ui/text';
import type { StockProduct } from '../cache/product';
import { BarcodeLine, BarcodeLines } from '../product/BarcodeLines';
import { formatProInfoTitle } from '../product/formatProInfoTitle';

/** Goods of one product, as they were submitted. */
export interface SubmittedGoods {
  product?: StockProduct | null;
  amount?: number | string;
  operate_name?: string;
  customer_name?: string;
  is_invoice?: string;
  income_expend_customer?: string;
  handled_by?: string;
  barlist?: { barcode: string }[];
  allot_fee?: number | string;
  qc_price?: number | string;
}

interface SubmittedCardProps {
  goods: SubmittedGoods;
  /** Draws what else is known of them. */
  renderDetail(goods: SubmittedGoods): ReactNode;
}

const renderLine = (barcode: string) => <BarcodeLine key={barcode} barcode={barcode} />;

export function SubmittedCard({ goods, renderDetail }: SubmittedCardProps) {
  const { operate_name, customer_name, is_invoice, income_expend_customer, handled_by } = goods;
  const facts = [operate_name, customer_name, is_invoice, income_expend_customer].filter(isDataValid);
  const barcodes = (goods.barlist ?? []).map(({ barcode }) => barcode).filter(isDataValid);
  return (
    <FoldCard>
      {(isOpen) => (
        <>
          <View style={[basestyle.horizontal, styles.head]}>
            <Text style={[text.heading, styles.title]}>{formatProInfoTitle(goods.product)}</Text>
            <Text style={text.label}>数量:{goods.amount}</Text>
          </View>
          <View style={styles.facts}>
            {facts.map((fact, index) => (
              <Text key={index} style={styles.fact}>
                {fact}
              </Text>
            ))}
            <Text style={[text.note, styles.handler]}>
              经手人:{isDataValid(handled_by) ? handled_by : '无'}
            </Text>
          </View>
          {isOpen && renderDetail(goods)}
          <BarcodeLines barcodes={isOpen ? barcodes : barcodes.slice(0, 1)} renderLine={renderLine} />
        </>
      )}
    </FoldCard>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'flex-start', gap: 8 },
  title: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, marginVertical: 6 },
  fact: {
    ...text.note,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: colours.blue,
    color: colours.blue,
  },
  handler: { marginLeft: 'auto' },
});
