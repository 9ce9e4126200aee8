import { PluginList } from '@/base/native/PluginList';
import type { Urls } from '@/base/records';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import { TransferList } from './TransferList';

export interface BaseTransferDetailParams {
  searchUrls?: Urls;
  /** "明细", or what else of the transfers is shown. */
  pageType?: string;
  title?: string;
}

interface TransferTab {
  type_text: string;
  search_url: string;
}

const detail = '明细';

/** Goods that came from the bases: all of them by their kinds, or those whose prices differ. */
export class BaseTransferDetail extends SearchScreen<BaseTransferDetailParams> {
  private readonly pageType = this.params.pageType || detail;
  private readonly isDetail = this.pageType === detail;
  override title = this.params.title || `${this.isDetail ? '基地' : ''}物流调拨${this.pageType}`;

  private readonly tabs = this.loads<TransferTab[] | null>(() => this.api.get('get_jidiwuliuDBMX_url'), {
    later: !this.isDetail,
  });

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  protected override opened() {
    if (this.isDetail) PluginList.eventCountWithAttributes('ProductSystem', { type: this.title });
  }

  protected override navBar() {
    return this.isDetail ? super.navBar() : {};
  }

  protected override renderContent() {
    if (!this.isDetail) return this.renderPart(TransferList, { address: 'get_pricecy_url', option: 'door' });
    const hasCounts = this.params.pageType === detail;
    return this.renderLoadable(this.tabs, (tabs) => (
      <TabPages
        pages={tabs.map(({ type_text: title, search_url: address }) => ({
          title,
          render: () => this.renderPart(TransferList, { address, hasCounts }, this.searched),
        }))}
      />
    ));
  }
}
