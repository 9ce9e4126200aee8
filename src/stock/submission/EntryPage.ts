import type { Urls } from '@/base/records';
import type { HQtrunkData, StockTypeClass, StockTypeSelection } from '../types';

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
  /** Goods that were sent under this selection are booked after all: its amounts and its trip are used up. */
  endBooking?(sent: StockTypeSelection): void;
  /** True where the goods need a vehicle that the user has not named yet; he is asked for it. */
  asksForTrip?(): boolean;
}
