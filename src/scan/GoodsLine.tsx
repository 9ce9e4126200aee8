import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** The captions above scanned goods; the children are those of the columns behind the quantity. */
export const GoodsTitles = ({ amount = '数量', children }: { amount?: string; children: ReactNode }) => (
  <View style={[styles.line, styles.titles]}>
    <Text style={[text.note, styles.name]}>规格</Text>
    <Text style={[text.note, styles.amount]}>{amount}</Text>
    {children}
  </View>
);

interface StripeProps {
  /** The place of the row in its list. */
  at: number;
  children: ReactNode;
}

/** The ground of a row. Each code may move many rows, and only this is drawn again. */
export const Stripe = ({ at, children }: StripeProps) => (
  <View style={{ backgroundColor: at % 2 ? colours.white : colours.lightBlue }}>{children}</View>
);

interface GoodsLineProps {
  name: string;
  amount: number;
  /** The user looks at them. */
  isChosen: boolean;
  onPress(): void;
  /** The columns behind the quantity. */
  children: ReactNode;
}

/** The barcodes of one product, or of one type that has none. */
export const GoodsLine = ({ name, amount, isChosen, onPress, children }: GoodsLineProps) => (
  <Touch holdsButtons onPress={onPress} style={styles.line}>
    {isChosen && <View style={styles.mark} />}
    <Text style={[text.value, styles.name]}>{name}</Text>
    <Text style={[text.value, styles.amount]}>{amount}</Text>
    {children}
  </Touch>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: 12 },
  titles: { minHeight: 32, backgroundColor: colours.white },
  mark: { position: 'absolute', left: 0, top: 8, bottom: 8, width: 4, backgroundColor: colours.blue },
  name: { flex: 1 },
  amount: { width: 36, textAlign: 'center' },
});
