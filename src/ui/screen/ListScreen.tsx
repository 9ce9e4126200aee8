import type { ReactNode } from 'react';
import { PagedListView, type PagedListViewProps } from '../list/PagedListView';
import { PagedScreen } from './PagedScreen';

/**
 * A screen that is a list of server rows:
 *
 *     export class WaybillList extends ListScreen<Waybill> {
 *       override title = '运单信息';
 *       override searchBox = { placeholder: '运单号、收货人' };
 *       list = this.paged({ query: { searchKey: '' }, load: (page) => this.api.get('deliveryInfo', page) });
 *       renderRow = (row: Waybill) => <WaybillRow row={row} />;
 *     }
 */
export abstract class ListScreen<Row, Params extends object = {}, State = {}> extends PagedScreen<
  Row,
  Params,
  State
> {
  abstract renderRow: (row: Row, index: number) => ReactNode;

  /** What is special about the look of the list: its empty text, what scrolls above its rows. */
  protected listLook(): Partial<PagedListViewProps<Row>> {
    return {};
  }

  protected override renderList() {
    return <PagedListView list={this.list} renderRow={this.renderRow} {...this.listLook()} />;
  }
}
