import { Fragment } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { AttrGrid, type AttrGridProps } from './attributes/AttrGrid';
import { attributesOf, type AttrView, withRow, type MaybeRow } from './attributes/attributes';
import { colours } from './colours';
import { text as texts } from './text';

export type { AttrColumn } from './attributes/attributes';

interface ProductAttrProps<Row> extends AttrView<Row> {
  /** Of a line. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  rowItemStyle?: StyleProp<ViewStyle>;
}

/** The attributes of a product on a card, two side by side where they fit. */
export function ProductAttr<Row>(props: MaybeRow<ProductAttrProps<Row>>) {
  const view = withRow(props);
  const { rowData, height = Size(22), titleColor = colours.label, valueColor = colours.ink } = view;
  return (
    <View style={[styles.lines, view.style]}>
      {attributesOf(view).map(({ key, title, value, text, column }) =>
        column.render ? (
          <Fragment key={key}>{column.render(value, rowData)}</Fragment>
        ) : (
          <View
            key={key}
            style={[
              styles.cell,
              { minHeight: height },
              column.style ? styles.own : styles.half,
              column.isflex && styles.grows,
              column.renderOther && styles.toEnd,
              column.style,
              column.otherStyle,
              view.rowItemStyle,
            ]}
          >
            <Text
              numberOfLines={view.numberOfLines}
              style={[texts.value, styles.text, { color: column.color ?? valueColor }]}
            >
              <Text style={{ color: titleColor }}>{title}：</Text>
              {text}
            </Text>
            {column.renderOther?.(view)}
          </View>
        ),
      )}
    </View>
  );
}

/** The attributes of a product as a table, two in a row. */
export const ProAttrTable = AttrGrid;
export const AttrTable = AttrGrid;

export interface AttrDetailTableProps extends Pick<
  AttrGridProps,
  'header' | 'width' | 'height' | 'noBorder' | 'lightBgColor' | 'numberOfLines'
> {
  rowData?: Record<string, any> | null;
  /** Where a column names its field, and where it holds its title. */
  label?: string;
  titleLabel?: string;
  /** Fields that are not drawn. */
  excludes?: string[];
  /** The stripes begin with the first row. */
  firstLight?: boolean;
  tableListStyle?: StyleProp<ViewStyle>;
}

/** The attributes of a product as a table, each in a row of its own. */
export const AttrDetailTable = ({
  label,
  titleLabel,
  excludes,
  firstLight,
  tableListStyle,
  ...grid
}: AttrDetailTableProps) => (
  <AttrGrid
    {...grid}
    column={1}
    field={label}
    headerName={titleLabel}
    excludeHeaders={excludes}
    firstWhite={!firstLight}
    rowStyle={tableListStyle}
    defaultValue=""
  />
);

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%', paddingRight: 8 },
  half: { minWidth: '50%' },
  own: { minWidth: '25%' },
  grows: { flexGrow: 1 },
  // What stands behind the value can end where the card does.
  toEnd: { paddingRight: 0 },
  text: { flexShrink: 1 },
});
