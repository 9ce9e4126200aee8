import type { ReactNode } from 'react';
import type { ScrollViewProps, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** Handed on to the list of the platform as it is. */
export type PlatformProps = Omit<
  ScrollViewProps,
  'children' | 'refreshControl' | 'maintainVisibleContentPosition'
>;

/** What every list takes. */
export interface ListProps<Row> extends PlatformProps {
  /** How many rows are loaded, and how many the server has. Either at 0 shows the empty text. */
  dataSize?: number;
  count?: number;
  renderRow(row: Row, section: number, index: number): ReactNode;
  /** Asks for the next page. Called at the end of the list while there is more. */
  loadMore?(): void;
  /** The next page did not come. It is asked for again with a tap. */
  moreFailed?: boolean;
  /** Rows are on their way. Only then the foot has its sign, which costs the phone as much out of sight. */
  isBusy?: boolean;
  /** The user pulled the list down. */
  onRefresh?(): void;
  /** Keeps the sign of a pull until the fresh rows are there. Without it the next redraw ends the sign. */
  refreshing?: boolean;
  /** "false" leaves pulling out. */
  showRefresh?: boolean | string;
  /** Drawn above the rows, and above the empty text. */
  renderHeader?(): ReactNode;
  renderFooter?(): ReactNode;

  /** The empty text; a failure's text goes here. */
  toastText?: string;
  toastTextStyle?: StyleProp<TextStyle>;
  toastViewStyle?: StyleProp<ViewStyle>;
  /** Shows a picture, and a second line, above the empty text. */
  showNew?: boolean;
  subNoTextToast?: string;
  toastTextImgStyle?: StyleProp<ViewStyle>;
  /** Neither an empty text nor one at the end. */
  hideToast?: boolean;
  /** Draws nothing at all while the list is empty. */
  hideLoadErr?: boolean;

  /** Said at the end of the list. */
  moreToastText?: string;
  moreToastTextStyle?: StyleProp<TextStyle>;
  footerStyle?: StyleProp<ViewStyle>;
  /** The width of the footer. */
  width?: number;

  /** It makes no difference here: no rows are an empty list. */
  enableEmptySections?: boolean;
}
