import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import { listOf } from '@/kit/listOf';
import { headerOver, leavesOf, readHeader, type TableColumn } from './columns';
import type { ScrollTableProps } from './props';

const defaultWidth = Platform.OS === 'ios' ? 90 : 80;

/** What a style takes of the width. Of several keys for the same space the last one counts. */
function sideSpace(style: StyleProp<ViewStyle>) {
  if (!style || Array.isArray(style)) return 0;
  const space: Record<string, number> = {};
  for (const [key, value] of Object.entries(style)) {
    const [, kind, side] = /^(padding|margin)(Left|Right|Horizontal)?$/.exec(key) ?? [];
    if (!kind) continue;
    if (side !== 'Right') space[`${kind}Left`] = Number(value) || 0;
    if (side !== 'Left') space[`${kind}Right`] = Number(value) || 0;
  }
  return Object.values(space).reduce((sum, width) => sum + width, 0);
}

const ownWidth = ({ labelWidth, width }: ScrollTableProps, field?: string) =>
  labelWidth?.[field!] || (width && width > 0 ? width : defaultWidth);

/** What every column gets on top of its own width, so that together they fill the room there is. */
function calWidthDis(table: ScrollTableProps, leaves: TableColumn[], room: number) {
  const total = leaves.reduce((sum, { field }) => sum + ownWidth(table, field), 0);
  return leaves.length && (room > total || table.autoWidth) ? (room - total) / leaves.length : 0;
}

/** A column that holds cells, with its place among all of them. */
export interface Leaf {
  column: TableColumn;
  index: number;
  width: number;
}

/**
 * Where the columns of a table stand, the merged and the fixed ones first, and how wide they are. Without a side of
 * the screen to fill they keep their own widths.
 */
export function layOut(table: ScrollTableProps, screenSide?: number) {
  const { fixedHeader, mergecolumn, parentMarginWidth = 0 } = table;
  const header = listOf(table.header);
  const fixed = fixedHeader ? readHeader([fixedHeader], table) : [];
  const leaves = readHeader(header, table);
  const room = screenSide
    ? screenSide - sideSpace(table.style) - sideSpace(table.bgStyle) - parentMarginWidth - 1
    : 0;
  const extra = screenSide ? calWidthDis(table, leaves, room) : 0;
  const widthOf = (field?: string) => ownWidth(table, field) + extra;

  const isShown = ({ field }: TableColumn) => !table.hideHeaderFileds?.includes(field!);
  const isMerged = ({ field }: TableColumn) => mergecolumn !== undefined && field === mergecolumn;
  // A column is known by its field; captions may repeat.
  const isFixed = (column: TableColumn) =>
    fixed.some((other) => other === column || (other.field !== undefined && other.field === column.field));

  /** The parts of a header in the order in which they stand. */
  const arrange = (columns: TableColumn[]) => {
    const part = (wanted: (column: TableColumn) => boolean) =>
      headerOver(columns, (column) => isShown(column) && wanted(column));
    const absent = fixedHeader && !leaves.some(isFixed) ? headerOver([fixedHeader], isShown) : [];
    return {
      first: [...part(isMerged), ...absent, ...part((column) => isFixed(column) && !isMerged(column))],
      rest: part((column) => !isFixed(column) && !isMerged(column)),
    };
  };
  const { first, rest } = arrange(header);
  const place = (columns: TableColumn[]): Leaf[] =>
    leavesOf(columns).map((column) => ({
      column,
      index: leaves.indexOf(column),
      width: widthOf(column.field),
    }));

  return { arrange, first: place(first), rest: place(rest), widthOf, room, isShown, isMerged };
}

export type Layout = ReturnType<typeof layOut>;

export const sumWidths = (leaves: Leaf[]) => leaves.reduce((sum, { width }) => sum + width, 0);
