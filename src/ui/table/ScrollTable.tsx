import { Component, createRef, type ContextType, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Orientation } from '@/base/platform/orientation';
import { listOf } from '@/kit/listOf';
import { colours } from '../colours';
import { FooterComponent } from '../list/FooterComponent';
import { intiRefresh } from '../list/intiRefresh';
import { Spinner } from '../spinners/Spinner';
import { bottomInset, SideInsets } from '../WindowInsets';
import { headerOver, leavesOf, type TableColumn, type TableRow } from './columns';
import { EmptyTable } from './EmptyTable';
import { followOrientation } from './followOrientation';
import { layOut, sumWidths, type Layout } from './layout';
import { OrientationToggle } from './OrientationToggle';
import type { ScrollTableProps } from './props';
import { Pinned, type TableFrameHandle } from './TableFrame';
import { TableGrid } from './TableGrid';
import { TableHeader } from './TableHeader';
import { TableLine } from './TableLine';

export type { ScrollTableProps, TableColumn, TableRow };

interface State {
  orientation?: Orientation;
  refreshing: boolean;
}

/**
 * Rows under a header of captions and groups, wider than the screen where they must be. Another layout extends it,
 * draws with `renderHeader` and `renderItem`, and leaves out `componentDidMount`: its columns keep their own widths.
 */
export class ScrollTable extends Component<ScrollTableProps, State> {
  static override contextType = SideInsets;
  override state: State = { refreshing: false };
  private readonly frame = createRef<TableFrameHandle>();
  private unfollow = () => {};
  private known?: { props: ScrollTableProps; side?: number; layout: Layout };

  scrollTo = (options: { x?: number; y?: number; animated?: boolean }) =>
    this.frame.current?.scrollTo(options);

  goback = () => this.props.navigation?.goBack();

  /** Gives the columns the width that the screen has now. */
  onOrienPress = (orientation: Orientation) => {
    this.setState({ orientation });
    this.scrollTo({ x: 0, animated: false });
  };

  override componentDidMount() {
    this.unfollow = followOrientation(this.onOrienPress);
  }

  override componentDidUpdate(before: ScrollTableProps) {
    // Whatever the screen hands over next is its answer to the pull, unless it says that this is still to come.
    const isAnswer = before !== this.props && !this.props.refreshing;
    if (isAnswer && this.state.refreshing) this.setState({ refreshing: false });
  }

  override componentWillUnmount() {
    this.unfollow();
  }

  private get layout() {
    const { props } = this;
    const { orientation } = this.state;
    const { paddingLeft, paddingRight } = this.context as ContextType<typeof SideInsets>;
    const length = screenHeight - paddingLeft - paddingRight;
    const side = orientation && (orientation === 'LANDSCAPE' ? length : screenWidth);
    if (this.known?.props !== props || this.known.side !== side) {
      this.known = { props, side, layout: layOut(props, side) };
    }
    return this.known.layout;
  }

  getRowWidth(field?: string): number {
    return this.layout.widthOf(field);
  }

  /** A group is as wide as its columns. */
  getHeaderWidth(field?: string, children?: TableColumn[]): number {
    const leaves = leavesOf(headerOver(listOf(children), this.layout.isShown));
    if (!leaves.length) return this.getRowWidth(field);
    return leaves.reduce((sum, leaf) => sum + this.getRowWidth(leaf.field), 0);
  }

  /** Fixed columns keep their place by themselves, whatever `isFixed` says. */
  renderHeader(
    header: TableColumn[] = [],
    headlight = this.props.headlight,
    level = 1,
    _isFixed?: boolean,
  ): ReactNode {
    if (!header.length) return null;
    return (
      <TableHeader
        {...this.layout.arrange(header)}
        table={this.props}
        headlight={headlight}
        level={level}
        widthOf={({ field, children }) => this.getHeaderWidth(field, children)}
      />
    );
  }

  /** One row with the rows that belong to it. A row that keeps its place has a style of its own. */
  renderItem(row: TableRow, position: number, fixedStyle?: ViewStyle, _isFixed?: boolean): ReactNode {
    return (
      <TableLine
        key={position}
        table={this.props}
        layout={this.layout}
        row={row ?? {}}
        position={position}
        fixedStyle={fixedStyle}
      />
    );
  }

  private get rows() {
    return listOf(this.props.data);
  }

  private get fixedRows() {
    return listOf(this.props.fixedData);
  }

  private refresh = () => {
    if (!this.props.onRefresh) return;
    this.setState({ refreshing: true });
    this.props.onRefresh();
  };

  private get hasMore() {
    const { dataSize, count, loadMore } = this.props;
    return loadMore !== undefined && (dataSize ?? this.rows.length) < (count ?? Infinity);
  }

  private renderFooter() {
    const { err, hideToastNoData, onRefresh, count, loadMore, moreFailed, isBusy = true } = this.props;
    const isEmpty = !this.rows.length && !this.fixedRows.length;
    if (isEmpty ? hideToastNoData : !isDataValid(count) || !this.hasMore) return null;
    return (
      <Pinned style={styles.fill}>
        <View style={{ width: this.layout.room }}>
          {isEmpty ? (
            <EmptyTable text={err} onRefresh={onRefresh} />
          ) : moreFailed ? (
            <FooterComponent dataSize={0} count={1} loadMore={loadMore} moreFailed />
          ) : (
            <View style={styles.more}>
              {isBusy && <Spinner type="ThreeBounce" size={24} color={colours.blue} />}
            </View>
          )}
        </View>
      </Pinned>
    );
  }

  private renderGrid() {
    const { fixedDataStyle = {}, onRefresh, showRefresh, ...props } = this.props;
    const { rows, fixedRows } = this;
    const { first, rest } = this.layout;
    const drawFixedRow = (row: TableRow, position: number) => this.renderItem(row, position, fixedDataStyle);
    // There is little height in landscape: there the fixed rows scroll with the others.
    const scrolled = props.fixedDataScroll || this.state.orientation === 'LANDSCAPE' ? fixedRows : [];
    return (
      <TableGrid
        ref={this.frame}
        width={sumWidths([...first, ...rest]) + StyleSheet.hairlineWidth}
        header={
          <View>
            {this.renderHeader(props.header)}
            {!scrolled.length && fixedRows.map(drawFixedRow)}
          </View>
        }
        rowCount={scrolled.length + rows.length}
        drawRow={(index) => {
          const position = index - scrolled.length;
          return position < 0
            ? drawFixedRow(scrolled[index]!, index)
            : this.renderItem(rows[position]!, position);
        }}
        footer={this.renderFooter()}
        onEnd={() => this.hasMore && props.loadMore?.()}
        contentContainerStyle={[styles.fill, !props.hideOrientation && clear(), props.listViewStyle]}
        scrollEnabled={props.scrollEnabled}
        refreshControl={
          onRefresh || showRefresh ? intiRefresh(this.state.refreshing, this.refresh) : undefined
        }
      />
    );
  }

  override render() {
    const { header, nodata, renderTop, hideOrientation, ...props } = this.props;
    if (nodata || !header) {
      return (
        <View style={[styles.area, props.bgStyle]}>
          {renderTop?.()}
          <EmptyTable text={props.err} onRefresh={props.onRefresh} />
        </View>
      );
    }
    return (
      <View style={[styles.area, props.bgStyle]}>
        {renderTop?.()}
        <View style={[styles.area, props.style]}>{this.state.orientation && this.renderGrid()}</View>
        {!hideOrientation && (
          <OrientationToggle
            onOrienPress={this.onOrienPress}
            renderBottomMenuView={props.renderBottomMenuView}
            OrientationIconStyle={props.OrientationIconStyle}
          />
        )}
      </View>
    );
  }
}

/** The last row can be scrolled out from under the floating button. */
const clear = () => ({ paddingBottom: 60 + bottomInset() });

const styles = StyleSheet.create({
  // As high as its rows, or as the room for it.
  area: { flexGrow: 1, flexShrink: 1 },
  fill: { flexGrow: 1 },
  more: { alignItems: 'center', justifyContent: 'center', height: 32 },
});
