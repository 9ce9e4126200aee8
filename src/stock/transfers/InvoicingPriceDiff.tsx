import type { Urls } from '@/base/records';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TransferList } from './TransferList';

export interface InvoicingPriceDiffParams {
  searchUrls?: Urls;
  pageType?: string;
}

/** Goods whose transfer prices differ from what was agreed. */
export class InvoicingPriceDiff extends SearchScreen<InvoicingPriceDiffParams> {
  override title = `价格差异${this.params.pageType ?? ''}`;

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  protected override renderContent() {
    return this.renderPart(TransferList, { address: 'get_pricecy_url' }, this.searched);
  }
}
