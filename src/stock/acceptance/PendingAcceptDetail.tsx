import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import type { AcceptPage, PendingAcceptGroup, StockMainData } from '../contract';

export interface PendingAcceptDetailParams {
  itemData: PendingAcceptGroup;
  currentPage: AcceptPage;
  /** The columns of the list that opened it. */
  header: object[];
  searchUrls?: Urls;
  subUrls?: Urls;
  invoice_number?: string;
  pricingMethods?: string[];
  /** Where the kinds of business come from, for transfers. */
  seltypeurl?: string;
  mainData?: StockMainData;
  /** Called after every successful post. */
  callback?(): void;
}

export class PendingAcceptDetail extends Screen<PendingAcceptDetailParams> {
  protected override renderContent() {
    return null;
  }
}
