import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { money } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { AttributeColumn, ProductRow } from '../records';

interface ProductCardProps {
  row: ProductRow;
  columns: AttributeColumn[];
  /** A tap on anything that has no action of its own. */
  onPress(): void;
  /** The line above the attributes, and the one below them. */
  head: ReactNode;
  children?: ReactNode;
}

function valueOf(row: ProductRow, { label }: AttributeColumn) {
  const value = row[label];
  if (label === 'totalcube') return isDataValid(value) ? money(value, 4) : '0';
  return String(value ?? '');
}

/** A configured door in a list. */
export const ProductCard = ({ row, columns, onPress, head, children }: ProductCardProps) => (
  <Touch role="group" style={styles.card} onPress={onPress}>
    {head}
    <Fields columns={2} fields={columns.map((column) => [column.title, valueOf(row, column)])} />
    {children && <View style={styles.foot}>{children}</View>}
  </Touch>
);

/** The short bar in front of a title. */
export const TitleBar = () => <View style={styles.bar} />;

export const ProductTitle = ({ children }: { children: ReactNode }) => (
  <Text numberOfLines={1} style={styles.title}>
    {children}
  </Text>
);

interface CardButtonProps {
  text: string;
  /** Runs once the finger has been off the button for a moment. */
  onPress(): void;
  filled?: boolean;
}

export const CardButton = ({ text, onPress, filled }: CardButtonProps) => (
  <RowButton text={text} filled={filled} delayPressOut={500} onPressOut={onPress} />
);

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    gap: 8,
    marginBottom: 10,
    padding: 12,
  },
  title: { ...text.heading, flex: 1 },
  bar: { width: 4, height: 14, marginRight: 8, borderRadius: 2, backgroundColor: colours.blue },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
});
