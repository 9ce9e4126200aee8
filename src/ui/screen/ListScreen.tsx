import type { ReactNode } from 'react';
import { PagedList, type PagedListOptions } from '@/kit/PagedList';
import { MyFlatList } from '../MyFlatList';
import { Toast } from '../Toast';
import { Screen } from './Screen';

/**
 * A screen that is a list of server rows:
 *
 *     export default class WaybillList extends ListScreen<Waybill> {
 *       title = '运单信息';
 *       list = this.paged({ size: 10, load: (page) => this.api.get('deliveryInfo', page) });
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

  /** Rows from the server, page by page. A failed page is told as soon as rows are there to be kept. */
  protected paged<Query extends object = {}, Reply = any>(options: PagedListOptions<Row, Query, Reply>) {
    return this.uses(
      new PagedList<Row, Query, Reply>({
        onFailure: (text) => this.list.dataSize > 0 && Toast.show(text),
        ...options,
      }),
    );
  }

  protected override opened() {
    void this.list.reload();
  }

  protected override renderContent() {
    const { list } = this;
    return (
      <>
        {this.renderHeader()}
        {list.phase === 'empty' || list.phase === 'ready' ? (
          <MyFlatList
            data={list.rows}
            dataSize={list.dataSize}
            count={list.count}
            renderRow={(row: Row, _: number, index: number) => this.renderRow(row, index)}
            loadMore={() => void list.more()}
            onRefresh={() => void list.reload()}
          />
        ) : (
          this.renderLoadable(list, () => null)
        )}
        {this.renderFooter()}
      </>
    );
  }
}
