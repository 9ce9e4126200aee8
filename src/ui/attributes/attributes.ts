import type { ReactNode } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';

/** One attribute of a product: its title, the field that holds its value, and how it is drawn. */
export interface AttrColumn<Row = any> {
  title?: string;
  label?: string;
  /** The other spelling of `title` and `label`. */
  headerName?: string;
  field?: string;
  /** Makes the shown text of a value, '' where there is none. */
  format?(value: string, rowData: Row): string | undefined;
  /** Stands for a missing value. */
  defaultValue?: string;
  color?: ColorValue;
  /** Of the cell. Its width is a share of the line. */
  style?: StyleProp<ViewStyle>;
  otherStyle?: StyleProp<ViewStyle>;
  /** The cell takes what its line has left. */
  isflex?: boolean;
  /** Draws the whole cell. */
  render?(value: any, rowData: Row): ReactNode;
  /** Draws something behind the value. */
  renderOther?(view: AttrView<Row>): ReactNode;
}

/** What all views of attributes take. */
export interface AttrView<Row = any> {
  /** Each an `AttrColumn`, or a record whose keys `headerName` and `field` name. */
  header?: readonly object[] | null;
  rowData: Row;
  headerName?: string;
  field?: string;
  /** Where a value that is a record has its text. */
  attrLabel?: string;
  excludeHeaders?: readonly string[];
  defaultValue?: string;
  numberOfLines?: number;
  titleColor?: ColorValue;
  valueColor?: ColorValue;
  /** For the columns that draw a way to split the row. */
  onSplitNum?(rowData: Row): void;
}

/** A record that the server left out has no values. */
export type MaybeRow<View extends AttrView> = Omit<View, 'rowData'> & { rowData?: View['rowData'] | null };

export const withRow = <View extends AttrView>(view: MaybeRow<View>) =>
  ({ ...view, rowData: view.rowData ?? {} }) as View;

export interface Attribute {
  key: string;
  title: string;
  value: unknown;
  /** The value as text. */
  text: string;
  column: AttrColumn;
}

/** The attributes of a record, in the order of their columns. */
export const attributesOf = ({
  header,
  rowData,
  headerName,
  field,
  attrLabel = 'text',
  excludeHeaders,
  defaultValue = '无',
}: AttrView): Attribute[] =>
  listOf(header).flatMap((entry, index) => {
    const column = entry as AttrColumn & Record<string, string | undefined>;
    const name = (field ? column[field] : (column.label ?? column.field)) ?? '';
    if (excludeHeaders?.includes(name)) return [];
    const value = rowData[name];
    const plain = typeof value === 'object' ? value?.[attrLabel] : value;
    const text = isDataValid(plain) ? String(plain) : '';
    return {
      key: `${index}${name}`,
      title: (headerName ? column[headerName] : (column.title ?? column.headerName)) ?? '',
      value,
      text: (column.format ? column.format(text, rowData) : text) || (column.defaultValue ?? defaultValue),
      column,
    };
  });
