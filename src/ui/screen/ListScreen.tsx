import type { ReactNode } from 'react';
import { PagedList, type PagedListOptions } from '@/kit/PagedList';
import { PagedListView, type PagedListViewProps } from '../list/PagedListView';
import { Screen } from './Screen';

/**
 * A screen that is a list of server rows:
 *
 *     export class WaybillList extends ListScreen<Waybill> {
 *       override title = '运单信息';
 *       list = this.paged({ load: (page) => this.api.get('deliveryInfo', page) });
 *       renderRow = (row: Waybill) => <WaybillRow row={row} />;
 *     }
 */
export abstract class ListScreen<Row, Params extends object = {}, State = {}> extends Screen<Params, State> {
  abstract list: PagedList<Row, any>;
  abstract renderRow: (row: Row, index: number) => ReactNode;

  /** Stands above the list in every phase: a search, a filter. */
  protected renderHeader(): ReactNode {
    return null;
  }

  /** Stands below the list: a sum, a button. */
  protected renderFooter(): ReactNode {
    return null;
  }

  /** What is special about the look of the list: its empty text, what scrolls above its rows. */
  protected listLook(): Partial<PagedListViewProps<Row>> {
    return {};
  }

  /**
   * Rows from the server, page by page; the first one with the screen. A failed page is told where rows stand in the
   * place of its text.
   */
  protected paged<Query extends object = {}, Reply = any>({
    later,
    ...options
  }: PagedListOptions<Row, Query, Reply> & { later?: boolean }) {
    const list = this.uses(
      new PagedList<Row, Query, Reply>({
        onFailure: (text) => list.dataSize > 0 && this.tell(text),
        ...options,
      }),
    );
    if (!later) this.loadsFirst(list);
    return list;
  }

  /** Everything shown again, as after an action on a row or the return from a form. */
  refreshData = () => this.busy.during(this.list.reloadShown(), '刷新中');

  protected override renderContent() {
    return (
      <>
        {this.renderHeader()}
        <PagedListView list={this.list} renderRow={this.renderRow} {...this.listLook()} />
        {this.renderFooter()}
      </>
    );
  }
}
