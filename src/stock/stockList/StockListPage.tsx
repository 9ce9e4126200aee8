import { PluginList } from '@/base/native/PluginList';
import type { Urls } from '@/base/records';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import { StockList } from './StockList';

export interface StockListPageParams {
  searchUrls?: Urls;
  /** 0 shows the products whose transfer prices differ, anything else the stock. */
  isStorage?: string | number;
  title?: string;
  storageSum?: string | number;
}

const halves = {
  stock: { title: '库存', tabs: ['有效数据', '无效数据'] },
  difference: { title: '调拨价格差异', tabs: ['快速扫描', '全盘扫描'] },
};

/** The stock of the department, or the products whose transfer prices differ. */
export class StockListPage extends SearchScreen<StockListPageParams> {
  private readonly isDifference = Number(this.params.isStorage ?? 1) === 0;
  private readonly half = halves[this.isDifference ? 'difference' : 'stock'];
  override title = this.params.title || this.half.title;

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: this.half.title });
  }

  protected override renderContent() {
    const { storageSum } = this.params;
    return (
      <TabPages
        pages={this.half.tabs.map((title, index) => ({
          title,
          render: () =>
            this.renderPart(
              StockList,
              { isDifference: this.isDifference, type: index ? 0 : 1, storageSum },
              this.searched,
            ),
        }))}
      />
    );
  }
}
