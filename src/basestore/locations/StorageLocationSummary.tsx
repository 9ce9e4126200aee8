/*
 * Puts two views of the storage locations on tabs: a table of how they are used, and a list of
 * goods with their places. Both parts are rendered without props, while this screen draws its
 * endpoints from the `searchUrls` param.
 */
import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { LocatedProducts } from './LocatedProducts';
import { LocationTable } from './LocationTable';

export interface StorageLocationSummaryParams {
  searchUrls?: Urls;
}

/** The storage locations of the stock, and what lies on them. */
export class StorageLocationSummary extends Screen<StorageLocationSummaryParams> {
  override title = '仓位汇总';

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  protected override renderContent() {
    return (
      <TabPages
        locked
        pages={[
          { title: '仓位汇总', render: () => this.renderPart(LocationTable, {}) },
          { title: '产品仓位情况', render: () => this.renderPart(LocatedProducts, {}) },
        ]}
      />
    );
  }
}
