import type { Urls } from '@/base/records';
import type { ActionHost } from '@/kit/Actions';
import type { DoubtKeeper } from '@/kit/doubts';
import type { HQtrunkData, StockTypeClass, StockTypeSelection } from '../types';

/** By barcode, or by name where they have none. */
export interface SentGoods {
  goods: string[];
  selection: StockTypeSelection;
}

/** What the scan entry gives to each of its pages. */
export interface EntryPageParams {
  urls?: Urls;
  typedata?: StockTypeSelection;
  pricingMethods?: string[];
  saleTypeData?: StockTypeClass[];
  HQtrunkData?: HQtrunkData;
  /** Called after every submission. */
  refreshCallback?(): void;
  changeHQtrunk?(truck?: HQtrunkData): void;
  /** Remembers goods that nobody has answered: the amounts and the trip of their selection may be used up. */
  unanswered?: DoubtKeeper<SentGoods>;
  /**
   * Asks whether goods that go out now have what others may have used up, unless the user has just agreed to send the same
   * ones again. `typedata` is then as he wants it.
   */
  asksForAmounts?(host: ActionHost, areSame: (sent: string[]) => boolean | Promise<boolean>): Promise<void>;
  /** True where the goods need a vehicle that the user has not named yet; he is asked for it. */
  asksForTrip?(): boolean;
}
