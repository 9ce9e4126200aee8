import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';

export interface ScanCacheDetailParams {
  searchUrls?: Urls;
  /** "期初" shows the opening stock, anything else the goods that wait for their sale data. */
  pageType?: string;
}

export class ScanCacheDetail extends Screen<ScanCacheDetailParams> {
  protected override renderContent() {
    return null;
  }
}
