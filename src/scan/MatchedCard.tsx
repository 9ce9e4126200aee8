import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { FoldCard } from '@/ui/FoldCard';
import { text } from '@/ui/text';
import { BarcodeLine } from './BarcodeLines';

interface MatchedCardProps {
  title: string;
  /** How many codes it has. */
  count: number;
  /** What opens it, if not "更多". */
  more?: string;
  /** Stand beside "更多". */
  buttons?: ReactNode;
  children(isOpen: boolean): ReactNode;
}

/** A scanned product in the records of the scans. */
export const MatchedCard = ({ title, count, children, ...card }: MatchedCardProps) => (
  <FoldCard {...card}>
    {(isOpen) => (
      <>
        <View style={[basestyle.item_space_between_row, styles.head]}>
          <Text style={[text.heading, styles.title]}>{title}</Text>
          <Text style={text.label}>数量：{count}</Text>
        </View>
        {children(isOpen)}
      </>
    )}
  </FoldCard>
);

/** One of its codes. */
export const matchedLine = (barcode: string) => (
  <BarcodeLine key={barcode} barcode={barcode}>
    <Text style={styles.matched}>匹配成功</Text>
  </BarcodeLine>
);

const styles = StyleSheet.create({
  head: { alignItems: 'flex-start', gap: 8, marginBottom: 6 },
  title: { flex: 1 },
  matched: { ...basestyle.dynamicText, backgroundColor: '#10DBDD' },
});
