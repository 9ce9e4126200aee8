import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import type { StockMainData } from '../contract';

export interface AcceptListIndexParams {
  searchUrls?: Urls;
  /** Goods that were delivered straight to the department; else transfers. */
  isDirect?: boolean;
  seltypeurl?: string;
  mainData?: StockMainData;
  pricingMethods?: string[];
}

export class AcceptListIndex extends Screen<AcceptListIndexParams> {
  protected override renderContent() {
    return null;
  }
}
