import type { ReactNode, Ref } from 'react';
import type { PagedList } from '@/kit/PagedList';
import { drawLoadable } from '../drawLoadable';
import { MyListComponent, type SwipeListProps } from './MyListComponent';
import { pagesOf, type Pages } from './pagesOf';

type Ties = 'data' | 'renderRow' | keyof Pages;

export interface PagedListViewProps<Row> extends Omit<SwipeListProps<Row>, Ties> {
  /** The list while it shows, for `scrollTo`. */
  ref?: Ref<MyListComponent<Row>>;
  list: PagedList<Row, any>;
  renderRow(row: Row, index: number): ReactNode;
}

/** Shows a `PagedList`: that it loads, why it failed, its rows. Whoever owns the list redraws this with it. */
export const PagedListView = <Row,>({ list, renderRow, ...look }: PagedListViewProps<Row>) =>
  drawLoadable(list, () => (
    <MyListComponent<Row>
      type={look.renderHiddenItem ? 'SwipeList' : 'flatlist'}
      showNew
      toastText={look.showNew ? undefined : '暂无数据'}
      onRefresh={() => void list.reload()}
      {...look}
      // A list that begins anew begins at its top, and what was typed or unfolded in a row is not for the next one.
      key={list.turn}
      data={list.rows}
      renderRow={(row, _, index) => renderRow(row, index)}
      {...pagesOf(list)}
    />
  ));
