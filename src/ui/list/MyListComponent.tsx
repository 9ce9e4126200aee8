import { Component, createRef, Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { gestureComponent } from '../gestureComponent';
import { EmptyList } from './EmptyList';
import { FlowList } from './FlowList';
import { FooterComponent } from './FooterComponent';
import { intiRefresh } from './intiRefresh';
import type { ListProps } from './listProps';
import { RowList, type RowsProps, type Scroller } from './RowList';
import type { SlidingRow } from './SwipeRow';

const SwipeRow = gestureComponent('SwipeRow');

export interface FlatListProps<Row> extends ListProps<Row> {
  data?: readonly Row[];
  numColumns?: number;
  /** Of each line of such columns, whose cells then are as wide as what they hold. */
  columnWrapperStyle?: StyleProp<ViewStyle>;
  /** Rows are known by their position. A key of its own keeps a row's state with it when others go. */
  keyExtractor?(row: Row, index: number): string;
}

export interface SwipeListProps<Row> extends FlatListProps<Row> {
  /** The actions that a swipe to the left uncovers. */
  renderHiddenItem?(row: Row, index: number): ReactNode;
  /** How far a row opens, as a negative number. */
  rightOpenValue?: number;
  /** It makes no difference here: rows slide to the left only. */
  disableRightSwipe?: boolean;
}

export interface ListViewProps<Row> extends ListProps<Row> {
  dataSource?: readonly Row[];
  /** In units from the end. */
  onEndReachedThreshold?: number;
  /** How many rows are drawn at first, where all are drawn. */
  initialListSize?: number;
}

export interface MyListComponentProps<Row> extends SwipeListProps<Row>, ListViewProps<Row> {
  /** The list view where left out. */
  type?: 'flatlist' | 'SwipeList';
}

type CommonProps = Omit<RowsProps<any>, 'rows' | 'drawRow'>;

interface ListState {
  isRefreshing: boolean;
  scrolls: boolean;
}

/** The core of all lists: empty text, pull to refresh, further pages, footer. The screen owns the rows. */
export class MyListComponent<Row = any> extends Component<MyListComponentProps<Row>, ListState> {
  override state: ListState = { isRefreshing: false, scrolls: true };
  private readonly scroller = createRef<Scroller>();
  private openRow?: SlidingRow;

  scrollTo: Scroller['scrollTo'] = (point) => this.scroller.current?.scrollTo(point);
  scrollToRow = (index: number) => this.scroller.current?.scrollToRow?.(index);

  enableScroll = (scrolls: boolean) => this.setState({ scrolls });

  /** Closes the row that a swipe left open. */
  safeCloseOpenRow = () => {
    this.openRow?.current?.close();
    this.openRow = undefined;
  };

  override componentDidUpdate(before: MyListComponentProps<Row>) {
    const redrawn = before !== this.props;
    if (redrawn && this.state.isRefreshing && !this.props.refreshing) this.setState({ isRefreshing: false });
  }

  private get dataSize() {
    const { data, dataSource, dataSize } = this.props;
    return dataSize ?? listOf(dataSource ?? data).length;
  }

  private get count() {
    return this.props.count ?? this.dataSize;
  }

  private refresh = () => {
    this.setState({ isRefreshing: true });
    this.props.onRefresh?.();
  };

  private loadMore = () => {
    if (this.dataSize < this.count) this.props.loadMore?.();
  };

  private rowOpened = (row: SlidingRow) => {
    if (row !== this.openRow) this.safeCloseOpenRow();
    this.openRow = row;
  };

  private drawSwipeRow = (row: Row, index: number) => {
    const { renderRow, renderHiddenItem, rightOpenValue = 0 } = this.props;
    const content = renderRow(row, index, index);
    return (
      <SwipeRow
        waiting={content}
        row={row}
        width={-rightOpenValue}
        renderActions={() => renderHiddenItem?.(row, index)}
        onOpen={this.rowOpened}
      >
        {content}
      </SwipeRow>
    );
  };

  /** Rows that flow as their container says are all drawn; others only around those in sight. */
  private renderListView(common: CommonProps) {
    const { dataSource, renderRow, style, horizontal, initialListSize } = this.props;
    const list = {
      ...common,
      rows: listOf(dataSource),
      drawRow: (row: Row, index: number) => renderRow(row, 0, index),
      onEndReachedThreshold: (this.props.onEndReachedThreshold ?? 10) / screenHeight,
    };
    const { flexDirection, flexWrap } = StyleSheet.flatten(style) ?? {};
    return horizontal || flexDirection || flexWrap ? (
      <FlowList {...list} horizontal={horizontal} rowsStyle={style} initialListSize={initialListSize} />
    ) : (
      <RowList {...list} contentContainerStyle={style} />
    );
  }

  /** Columns side by side in lines of the caller's style. */
  private renderLines(common: CommonProps, drawRow: (row: Row, index: number) => ReactNode) {
    const { numColumns = 1, columnWrapperStyle, style } = this.props;
    const data = listOf(this.props.data);
    const list = { ...common, numColumns: 1, keyExtractor: undefined, onEndReachedThreshold: 0.01, style };
    return (
      <RowList
        {...list}
        rows={Array.from({ length: Math.ceil(data.length / numColumns) }, (_, line) => line * numColumns)}
        drawRow={(start) => (
          <View style={[styles.line, columnWrapperStyle]}>
            {data.slice(start, start + numColumns).map((row, place) => (
              <Fragment key={place}>{drawRow(row, start + place)}</Fragment>
            ))}
          </View>
        )}
      />
    );
  }

  private renderRows(common: CommonProps) {
    const { type, data, renderRow, style } = this.props;
    if (!type) return this.renderListView(common);
    const drawRow = (row: Row, index: number) => renderRow(row, index, index);
    if (this.props.columnWrapperStyle) return this.renderLines(common, drawRow);
    return (
      <RowList
        {...common}
        rows={listOf(data)}
        drawRow={type === 'SwipeList' ? this.drawSwipeRow : drawRow}
        onEndReachedThreshold={0.01}
        style={style}
      />
    );
  }

  override render() {
    const { showRefresh, onRefresh, refreshing, renderHeader, renderFooter, style, horizontal, ...platform } =
      this.props;
    const { dataSize, count } = this;
    const pulls = onRefresh && String(showRefresh) !== 'false';
    const refreshControl = pulls ? intiRefresh(this.state.isRefreshing, this.refresh) : undefined;
    if (dataSize <= 0 || count <= 0) {
      return platform.hideLoadErr ? null : <EmptyList {...this.props} refreshControl={refreshControl} />;
    }
    return this.renderRows({
      ...platform,
      ref: this.scroller,
      scrollEnabled: this.state.scrolls && platform.scrollEnabled,
      refreshControl,
      header: renderHeader?.(),
      footer: renderFooter ? (
        renderFooter()
      ) : (
        <FooterComponent {...platform} dataSize={dataSize} count={count} />
      ),
      onEndReached: this.loadMore,
    });
  }
}

const styles = StyleSheet.create({ line: { flexDirection: 'row' } });
