import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

/** What the base general store sells a product for to a region. */
export interface AreaPrice {
  region?: string;
  price?: string | number | null;
}

interface AreaPriceTableProps {
  data?: AreaPrice[] | null;
  /** In place of `data`: a column for each region, and the row that has their prices. */
  header?: { headerName: string; field: string }[] | null;
  rowData?: object | null;
  title?: string;
  hideTitle?: boolean;
  style?: StyleProp<ViewStyle>;
}

const heading: AreaPrice = { region: '区域', price: '调拨价' };

/** The transfer prices of a product by region, two in a row. */
export function AreaPriceTable({
  data,
  header,
  rowData,
  title = '本月基地总库区域调拨价',
  hideTitle,
  style,
}: AreaPriceTableProps) {
  const values = rowData as Record<string, AreaPrice['price']> | null | undefined;
  const prices =
    header && values
      ? header.map(({ headerName, field }) => ({ region: headerName, price: values[field] }))
      : data;
  if (!prices) return null;
  return (
    <View style={[styles.table, style]}>
      {!hideTitle && Boolean(title) && <Text style={styles.title}>{title}</Text>}
      {[heading, heading, ...prices].map(({ region, price }, index) => {
        const row = Math.floor(index / 2);
        const isHeading = row === 0;
        return (
          <View
            key={index}
            style={[styles.cell, isHeading ? styles.heading : row % 2 === 1 && styles.shaded]}
          >
            <Text style={[isHeading ? text.label : text.value, styles.region]}>{region}</Text>
            <Text style={[isHeading ? text.label : text.value, styles.price]}>
              {isDataValid(price) ? price : ''}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const line = { borderColor: colours.outline, borderWidth: 0 };
const hairline = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  table: {
    ...line,
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderTopWidth: hairline,
    borderLeftWidth: hairline,
    backgroundColor: colours.white,
  },
  title: {
    ...line,
    ...text.value,
    width: '100%',
    paddingVertical: 8,
    borderRightWidth: hairline,
    borderBottomWidth: hairline,
    textAlign: 'center',
  },
  cell: {
    ...line,
    flexDirection: 'row',
    width: '50%',
    minHeight: 34,
    borderRightWidth: hairline,
    borderBottomWidth: hairline,
  },
  heading: { backgroundColor: colours.tint },
  shaded: { backgroundColor: colours.lightBlue },
  region: { ...line, flex: 1, padding: 6, borderRightWidth: hairline, textAlign: 'center' },
  price: { flex: 2, padding: 6, textAlign: 'center' },
});
