import type { KeyboardTypeOptions } from 'react-native';

/** A column of a table, or a group of columns under one caption. */
export interface TableColumn {
  headerName?: string;
  /** The key of the cell's value in each row. */
  field?: string;
  children?: TableColumn[];
  /** The cells answer to a tap. */
  canOperate?: boolean | string;
  /** The cells are inputs in rows with `isEdit`. */
  editInput?: boolean;
  keyboardType?: KeyboardTypeOptions;
  /** The cells are drawn by the table's `itemChild`. */
  noText?: boolean;
  /** Filled in by the table when it reads the header. */
  bgColor?: string;
  borderColor?: string;
}

export interface TableRow {
  [field: string]: any;
  /** The background of the whole row. */
  color?: string;
  borderColor?: string;
  isEdit?: boolean;
  subitem?: TableRow[];
}

const highlightedGroup = '#FFFAF1';

interface HeaderLook {
  headlight?: boolean;
  headerBorderColor?: string;
}

/** The columns that hold cells. */
export const leavesOf = (columns: TableColumn[]): TableColumn[] =>
  columns.flatMap((column) => (column.children?.length ? leavesOf(column.children) : [column]));

/** Marks every column with the colours that its cells take from the header. Returns the columns that hold cells. */
export function readHeader(columns: TableColumn[], look: HeaderLook, group?: TableColumn) {
  columns.forEach((column, index) => {
    const highlighted = !group && look.headlight && index % 2 === 1;
    column.bgColor = highlighted ? highlightedGroup : group?.bgColor;
    column.borderColor = !group || index === columns.length - 1 ? look.headerBorderColor : undefined;
    if (column.children) readHeader(column.children, look, column);
  });
  return leavesOf(columns);
}

/** The part of a header over some of its columns. A group that is left without any goes too. */
export function headerOver(columns: TableColumn[], wanted: (column: TableColumn) => boolean): TableColumn[] {
  return columns.flatMap((column) => {
    if (!column.children?.length) return wanted(column) ? [column] : [];
    const children = headerOver(column.children, wanted);
    return children.length ? [{ ...column, children }] : [];
  });
}
