import { isValidElement, useReducer, type ReactNode } from 'react';
import { StyleSheet, Text, View, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import { isIOS } from '@/base/constStr';
import { colours } from '../colours';
import { NoScaleText } from '../list/NoScaleText';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { CellInput } from './CellInput';
import type { TableColumn, TableRow } from './columns';
import type { Leaf } from './layout';
import { bordersOf, isTinted, pale } from './look';
import type { ScrollTableProps } from './props';
import { textOf } from './textOf';

function background(table: ScrollTableProps, { bgColor }: TableColumn, row: TableRow, position: number) {
  if (row.color) return row.color;
  return isTinted(table, position) ? (bgColor ?? table.bgLightColor ?? pale) : colours.white;
}

function highlight(table: ScrollTableProps, { column, index }: Leaf, row: TableRow, position: number) {
  const label = table.hightLabel?.find(
    (entry) => (typeof entry === 'string' ? entry : entry.field) === column.field,
  );
  if (!label) return undefined;
  const own = typeof label === 'object' && label.style;
  return own || (table.getHightLabelStyle?.(column, row, position, index) ?? { color: colours.blue });
}

const isOperation = (table: ScrollTableProps, { field, headerName }: TableColumn) =>
  Boolean(table.hasOperatBox) && field === 'selfOperate' && headerName === '操作';

/** What the caller draws itself; undefined where the table draws the cell. */
function ownContent(table: ScrollTableProps, column: TableColumn, row: TableRow, position: number) {
  if (table.renderOperat && isOperation(table, column)) return () => table.renderOperat!(row, position);
  if (table.itemChild && column.noText) return () => table.itemChild!(row, column, position);
  if (table.formatValue) return (style: TextStyle) => table.formatValue!(row, column.field!, style);
  return undefined;
}

/** Digits and points are narrow; nothing is wider than a square. */
const widthAtMost = (text: string, size: number) =>
  (text.length - 0.35 * (text.match(/[\d .,:/-]/g)?.length ?? 0)) * size;

/** What a drawn text says; undefined where there is more than text. */
function plainText(content: ReactNode): string | undefined {
  if (Array.isArray(content)) {
    const parts = content.map(plainText);
    return parts.includes(undefined) ? undefined : parts.join('');
  }
  if (!isValidElement<TextProps>(content)) return content instanceof Object ? undefined : textOf(content);
  return content.type === Text || content.type === NoScaleText
    ? plainText(content.props.children)
    : undefined;
}

/** Whether a cell may need more than one line, and with it its whole row. */
export function mayBeTall(table: ScrollTableProps, { column, width }: Leaf, row: TableRow, position: number) {
  const own = ownContent(table, column, row, position);
  const text = own ? plainText(own({})) : textOf(row[column.field!]);
  if (text === undefined) return true;
  if (table.numberOfLines === 1 && !own) return false;
  const size = StyleSheet.flatten(table.textStyle)?.fontSize ?? styles.text.fontSize;
  return text.includes('\n') || widthAtMost(text, size) > width - 2 * styles.cell.paddingHorizontal;
}

/** What is typed goes straight into the row; only this cell draws it anew. */
function TypedCell({ column, row, style }: { column: TableColumn; row: TableRow; style: TextStyle }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return (
    <CellInput
      column={column}
      value={row[column.field!]}
      onChangeText={(text) => {
        row[column.field!] = text;
        redraw();
      }}
      style={style}
    />
  );
}

interface TableCellProps {
  table: ScrollTableProps;
  leaf: Leaf;
  row: TableRow;
  position: number;
  /** The look of a row that keeps its place. */
  fixedStyle?: ViewStyle;
}

export function TableCell({ table, leaf, row, position, fixedStyle }: TableCellProps) {
  const { column, index, width } = leaf;
  const { field } = column;
  const { borderColor: fixedBorder, backgroundColor: fixedBackground, ...fixedLook } = fixedStyle ?? {};
  const borderColor =
    (table.withHeaderBorder && column.borderColor) ||
    row.borderColor ||
    column.borderColor ||
    fixedBorder ||
    bordersOf(table).cells;
  const look = [
    styles.cell,
    { width, borderColor, backgroundColor: background(table, column, row, position) },
    table.textViewStyle,
    fixedLook,
    fixedBackground && !row.color ? { backgroundColor: fixedBackground } : undefined,
  ];

  const textStyle = [
    styles.text,
    table.textStyle,
    highlight(table, leaf, row, position),
    { fontWeight: index === 0 && (row.color || fixedStyle) ? 'bold' : 'normal' } as const,
  ];
  const operable = column.canOperate === true || column.canOperate === 'true';
  const isPressed = !isOperation(table, column) && (operable || table.pressFiled?.includes(field!));
  const own = ownContent(table, column, row, position);
  const isTyped = !own && row.isEdit && column.editInput;
  // Most cells are a text and nothing else. Without a box around it they cost half, and a large table has hundreds.
  // On an iPhone no text stands in the middle of its height by itself.
  if (!own && !isTyped && !isPressed && !table.numberOfLines && !isIOS)
    return <Text style={[look, textStyle, styles.sole]}>{textOf(row[field!])}</Text>;

  const text = (content: ReactNode) => (
    <Text style={textStyle} numberOfLines={table.numberOfLines}>
      {content}
    </Text>
  );
  let content = own ? own(StyleSheet.flatten(textStyle)) : textOf(row[field!]);
  if (isTyped) {
    content = <TypedCell column={column} row={row} style={StyleSheet.flatten(textStyle)} />;
  } else if (typeof content === 'string' || typeof content === 'number') {
    content = text(content);
  }

  if (!isPressed) return <View style={look}>{content}</View>;
  return (
    <Touch activeOpacity={0.5} onPress={() => table.hightPress?.(row, column, position)} style={look}>
      {content}
    </Touch>
  );
}

const styles = StyleSheet.create({
  cell: {
    minHeight: 38,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderRightWidth: StyleSheet.hairlineWidth,
  },
  text: { ...text.note, color: '#000', textAlign: 'center' },
  // The middle: in the browser of a flex box, on Android by a setting of its own.
  sole: { display: 'flex', textAlignVertical: 'center' },
});
