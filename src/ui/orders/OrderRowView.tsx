/*
 * Draws one line of an order table, or the heading above it, with the same cells so that their
 * columns line up. Whether `index` holds a valid value decides which of the two it is:
 * `OrderLines` passes none for the heading and counts its lines from 1.
 */
import { StyleSheet, Text, type StyleProp, type TextStyle, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { Touch } from '../press/Touch';

export interface OrderRow {
  orderNum?: string;
  order_date?: string;
  order_count?: string | number;
  outstoreDate?: string;
}

interface OrderRowViewProps {
  /**
   * Null or missing data leaves the cells blank, while the number and the delete mark are drawn as
   * usual.
   */
  data?: OrderRow | null;
  /** The heading of the table has none. */
  index?: number | string;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  /** The row's delete mark was tapped. */
  onPress?(): void;
}

/** A line of an order table, or its heading. */
export function OrderRowView({ data, index, textStyle, disabled, onPress }: OrderRowViewProps) {
  // `textStyle` comes last and so wins over the column's own style.
  const cell = (text: string | number | undefined, place: StyleProp<TextStyle>) => (
    <Text style={[styles.text, place, textStyle]}>{text}</Text>
  );
  const isRow = isDataValid(index);
  // The mark of a heading or a locked line is made transparent and disabled, not left out. It
  // keeps its width, and without that the flexible order column would grow and shift the columns
  // after it.
  const hidden = disabled || !isRow;
  return (
    <View style={styles.row}>
      <Text style={[styles.text, styles.index, isRow ? styles.faint : textStyle]}>
        {isRow ? index : '序号'}
      </Text>
      {cell(data?.orderNum, styles.order)}
      {cell(data?.order_date, styles.date)}
      {cell(data?.order_count, styles.count)}
      {cell(data?.outstoreDate, styles.date)}
      <Touch
        disabled={hidden}
        aria-label="删除"
        hitSlop={10}
        delayPressOut={200}
        onPressOut={onPress}
        style={[styles.mark, hidden && styles.hidden]}
      >
        <IconFont name="minus-circle" size={16} color="#FF8A58" />
      </Touch>
    </View>
  );
}

/**
 * The order number takes the room that is left over, while the dates and the count have least
 * widths. Heading and lines share these values, so a change moves both.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 45,
    paddingRight: 5,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#faf7f7',
  },
  index: { width: 35, marginHorizontal: 2 },
  faint: { color: colours.faint },
  text: { fontSize: Size(12), textAlign: 'center' },
  // In a browser a long number would push the others out.
  order: { flex: 1.5, minWidth: 0 },
  date: { minWidth: Size(70) },
  count: { minWidth: Size(40) },
  mark: { padding: 3 },
  hidden: { opacity: 0 },
});
