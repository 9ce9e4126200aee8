import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { money } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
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
    <View style={styles.grid}>
      {columns.map((column) => (
        <Text key={column.label} numberOfLines={1} style={styles.cell}>
          {column.title}:{'\u00a0'}
          <Text style={styles.value}>{valueOf(row, column)}</Text>
        </Text>
      ))}
    </View>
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

const blue = '#58A0FF';

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    gap: 8,
    marginBottom: 10,
    padding: 12,
  },
  title: { flex: 1, color: '#333', fontSize: Size(14), lineHeight: Size(20), fontWeight: 'bold' },
  bar: { width: 4, height: 14, marginRight: 8, borderRadius: 2, backgroundColor: blue },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  cell: { width: '50%', paddingRight: 8, color: '#9FB2C4', fontSize: Size(12), lineHeight: Size(18) },
  value: { color: '#5B6B82' },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
});
