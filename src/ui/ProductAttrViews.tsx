import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';

type Column = Record<string, any>;

export interface AttrDetailTableProps {
  header: Column[];
  rowData: Record<string, any>;
  /** Where a column names its field, and where it holds its title. */
  label?: string;
  titleLabel?: string;
  /** Fields that are not drawn. */
  excludes?: string[];
  width?: number;
  /** The least height of a row. */
  height?: number;
  noBorder?: boolean;
  /** The stripes begin with the first row. */
  firstLight?: boolean;
  lightBgColor?: string;
  tableListStyle?: StyleProp<ViewStyle>;
  numberOfLines?: number;
}

/** The attributes of a product as a table: a title and a value in each row. */
export function AttrDetailTable({
  header,
  rowData,
  label = 'label',
  titleLabel = 'title',
  excludes = [],
  width,
  height = 32,
  noBorder,
  firstLight,
  lightBgColor = '#F1F7FF',
  tableListStyle,
  numberOfLines,
}: AttrDetailTableProps) {
  const rows = header.filter((column) => !excludes.includes(column[label]));
  return (
    <View style={[styles.table, noBorder && styles.noBorder, { width }]}>
      {rows.map((column, index) => (
        <View
          key={column[label] ?? index}
          style={[
            styles.row,
            noBorder && styles.noBorder,
            { minHeight: height },
            index % 2 === (firstLight ? 0 : 1) && { backgroundColor: lightBgColor },
            tableListStyle,
          ]}
        >
          <Text style={[styles.title, noBorder && styles.noBorder]}>{column[titleLabel]}</Text>
          <Text style={[styles.value, noBorder && styles.noBorder]} numberOfLines={numberOfLines}>
            {rowData[column[label]]}
          </Text>
        </View>
      ))}
    </View>
  );
}

const border = '#9FC8FF';

const styles = StyleSheet.create({
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: border },
  noBorder: { borderColor: 'transparent' },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: border },
  title: {
    width: '32%',
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRightWidth: 1,
    borderColor: border,
    color: '#798AA5',
    fontSize: Size(13),
    lineHeight: Size(19),
  },
  value: {
    flex: 1,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRightWidth: 1,
    borderColor: border,
    color: '#333',
    fontSize: Size(13),
    lineHeight: Size(19),
  },
});
