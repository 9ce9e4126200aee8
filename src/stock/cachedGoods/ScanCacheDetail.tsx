import type { ReactNode } from 'react';
import { PluginList } from '@/base/native/PluginList';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import { ScanCache } from '../cache/ScanCache';
import type { EffectiveType } from '../types';
import type { Store } from '../store';
import { ScanCacheDetailList } from './ScanCacheDetailList';

export interface ScanCacheDetailParams {
  searchUrls?: Urls;
  /** "期初" shows the opening stock, anything else the goods that wait for their sale data. */
  pageType?: string;
}

/** Goods of the stock whose prices the user fills in. */
export class ScanCacheDetail extends SearchScreen<ScanCacheDetailParams> {
  protected readonly isOpening: boolean = this.params.pageType === '期初';
  override title = this.isOpening ? '期初数据' : '商品缓存明细';

  /** Barcodes on the phone that are not submitted yet, by their half. */
  private readonly scans = this.loads(() =>
    pending(async () =>
      success(this.isOpening ? await new ScanCache(this.store).queryCountEffectiveType() : []),
    ),
  );
  protected readonly countOf = (half: EffectiveType) =>
    this.scans.data?.find(({ effectiveType }) => effectiveType === half)?.num ?? 0;

  /** Whose goods these are. */
  protected get store(): Store {
    return 'stock';
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: this.title });
  }

  protected renderList(effectiveType?: EffectiveType): ReactNode {
    return this.renderPart(
      ScanCacheDetailList,
      {
        urls: this.params.searchUrls,
        effectiveType,
        scans: effectiveType === undefined ? 0 : this.countOf(effectiveType),
        leavesFreely: this.countOf(1) + this.countOf(0) > 0,
      },
      this.searched,
    );
  }

  protected override renderContent() {
    return this.isOpening ? this.renderHalves() : this.renderList();
  }

  protected renderHalves() {
    return (
      <TabPages
        pages={[
          { title: '有效数据', render: () => this.renderList(1) },
          { title: '无效数据', render: () => this.renderList(0) },
        ]}
      />
    );
  }
}
