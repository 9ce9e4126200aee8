import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { TableColumn, TableRow } from './columns';
import type { OrientationToggleProps } from './OrientationToggle';

export interface ScrollTableProps extends Pick<
  OrientationToggleProps,
  'renderBottomMenuView' | 'OrientationIconStyle'
> {
  /** Without it the table shows only that there is nothing. */
  header?: TableColumn[];
  data?: TableRow[];

  // Paging
  /** How many rows are loaded, if not the length of `data`, and how many there are in all. */
  dataSize?: number;
  count?: number;
  loadMore?(): void;
  /** The next page did not come. It is asked for again with a tap. */
  moreFailed?: boolean;
  /** Rows are on their way. Only then the foot has its sign. */
  isBusy?: boolean;
  /** Also what the empty table offers to try again. */
  onRefresh?(): void;
  /** Keeps the sign of a pull until the fresh rows are there. Without it the next redraw ends the sign. */
  refreshing?: boolean;
  /** Shows the sign of pulling even without `onRefresh`. */
  showRefresh?: boolean;

  // Nothing to show
  err?: string;
  /** There is nothing, whatever the data. */
  nodata?: boolean;
  /** Without rows there is only the header. */
  hideToastNoData?: boolean;

  // Widths
  width?: number;
  labelWidth?: Record<string, number>;
  /** The columns fill the screen exactly, also when they must shrink for it. */
  autoWidth?: boolean;
  /** What the screen takes beside the table. */
  parentMarginWidth?: number;

  // Look
  style?: StyleProp<ViewStyle>;
  bgStyle?: StyleProp<ViewStyle>;
  listViewStyle?: StyleProp<ViewStyle>;
  borderColor?: string;
  headerBorderColor?: string;
  subHeaderBorderColor?: string;
  /** The cells take their column's border colour before their row's. */
  withHeaderBorder?: boolean;
  headBgColor?: string;
  /** The tint of every other row. */
  bgLightColor?: string;
  headerHeight?: number;
  /** Every other column group stands out. */
  headlight?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  /** Of each caption, as `textViewStyle` is of each cell. */
  headerViewStyle?: StyleProp<ViewStyle>;
  headTextStyle?: StyleProp<TextStyle>;
  subHeadTextStyle?: StyleProp<TextStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  textViewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;

  // Columns and cells by their field
  hideHeaderFileds?: string[];
  hightLabel?: (string | { field: string; style?: StyleProp<TextStyle> })[];
  getHightLabelStyle?(
    column: TableColumn,
    row: TableRow,
    rowIndex: number,
    columnIndex: number,
  ): StyleProp<TextStyle>;
  pressFiled?: string[];
  hightPress?(row: TableRow, column: TableColumn, rowIndex: number): void;
  onPress?(row: TableRow, rowIndex: number): void;
  disabledRowPress?: boolean;
  formatValue?(row: TableRow, field: string, textStyle: TextStyle): ReactNode;
  /** Draws the cells of `noText` columns. */
  itemChild?(row: TableRow, column: TableColumn, rowIndex: number): ReactNode;
  /** The column "selfOperate" is drawn by `renderOperat`. */
  hasOperatBox?: boolean;
  renderOperat?(row: TableRow, rowIndex: number): ReactNode;
  /** Stands below a row and keeps its place sideways: more about it, or what is wrong with it. */
  renderBelow?(row: TableRow, rowIndex: number): ReactNode;

  // Columns and rows that keep their place
  /** A row's `subitem` rows share one cell of this column. */
  mergecolumn?: string;
  fixedHeader?: TableColumn;
  fixedData?: TableRow[];
  fixedDataStyle?: ViewStyle;
  fixedDataScroll?: boolean;

  renderTop?(): ReactNode;
  scrollEnabled?: boolean;
  hideOrientation?: boolean;
  navigation?: { goBack(): void };
}
