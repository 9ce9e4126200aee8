/*
 * Turns the attributes of a row of data into a bordered table with several title and value pairs
 * side by side. The properties are first completed with the row, then made into a flat list of
 * attributes, which is cut into table rows of `column` pieces. Each piece is drawn by one cell
 * function that also applies the column's own renderers. Nothing is kept between drawings.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { colours } from '../colours';
import { text as texts } from '../text';
import { attributesOf, type Attribute, type AttrView, withRow, type MaybeRow } from './attributes';

export interface AttrGridProps<Row = any> extends AttrView<Row> {
  /** How many attributes stand side by side. */
  column?: number;
  width?: number;
  /** The least height of a row. */
  height?: number;
  /**
   * Makes the lines transparent and does not remove them, so the measures stay the same with and
   * without.
   */
  noBorder?: boolean;
  /** The stripes begin with the second row. */
  firstWhite?: boolean;
  lightBgColor?: string;
  /**
   * Applied last, so it can override the least height and the stripe.
   */
  rowStyle?: StyleProp<ViewStyle>;
}

/** Attributes as a table with stripes. */
export function AttrGrid<Row>(props: MaybeRow<AttrGridProps<Row>>) {
  const view = withRow(props);
  // Renamed because each attribute has a `column` of its own further down. It must be at least 1,
  // as the number of rows is divided by it.
  const { column: columns = 2, width, height = 32, noBorder, firstWhite, rowStyle } = view;
  const { lightBgColor = colours.lightBlue, titleColor, valueColor, numberOfLines } = view;
  const attributes = attributesOf(view);
  // Rounded up so that a last, incomplete row is kept: 5 attributes in 2 columns give 3 rows.
  const count = Math.ceil(attributes.length / columns);
  const line = noBorder && styles.noBorder;
  // Where many share a row, the title stands above its value.
  const isNarrow = columns > 2;

  // A column's `render` takes the place of the text and gets the raw value with the row; colour
  // and line limit then have no effect. `renderOther` adds to either. For plain text the column's
  // colour goes before `valueColor`, and that before the default ink.
  const renderCell = ({ key, title, value, text, column }: Attribute) => (
    <View key={key} style={[styles.pair, isNarrow && styles.narrow, line]}>
      <View style={[isNarrow ? styles.above : [styles.title, columns === 1 && styles.wideTitle, line]]}>
        <Text style={[isNarrow ? texts.note : texts.label, titleColor && { color: titleColor }]}>
          {title}
        </Text>
      </View>
      <View style={styles.value}>
        {column.render ? (
          column.render(value, view.rowData)
        ) : (
          <Text
            numberOfLines={numberOfLines}
            style={[texts.value, styles.text, { color: column.color ?? valueColor ?? colours.ink }]}
          >
            {text}
          </Text>
        )}
        {column.renderOther?.(view)}
      </View>
    </View>
  );

  return (
    <View style={[styles.table, line, { width }]}>
      {Array.from({ length: count }, (_, row) => {
        // With 7 attributes in 4 columns the second row takes 4 to 6, three cells. An empty view
        // with flex 1 fills the rest, or those three would stretch and no longer line up with the
        // row above.
        const cells = attributes.slice(row * columns, (row + 1) * columns);
        return (
          <View
            key={row}
            style={[
              styles.row,
              line,
              { minHeight: height },
              row % 2 === (firstWhite ? 1 : 0) && { backgroundColor: lightBgColor },
              rowStyle,
            ]}
          >
            {cells.map(renderCell)}
            {cells.length < columns && <View style={{ flex: columns - cells.length }} />}
          </View>
        );
      })}
    </View>
  );
}

const border = '#9FC8FF';

/**
 * Table and rows draw only some of their sides, top and left or bottom, and each pair its right
 * one, so neighbours do not double a line.
 */
const styles = StyleSheet.create({
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: border, backgroundColor: colours.white },
  noBorder: { borderColor: 'transparent' },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: border },
  pair: { flex: 1, flexDirection: 'row', borderRightWidth: 1, borderColor: border },
  narrow: { flexDirection: 'column' },
  above: { paddingTop: 6, paddingHorizontal: 4 },
  title: {
    width: '44%',
    justifyContent: 'center',
    padding: 6,
    borderRightWidth: 1,
    borderColor: border,
  },
  wideTitle: { width: '32%' },
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    padding: 6,
  },
  text: { flexShrink: 1 },
});
