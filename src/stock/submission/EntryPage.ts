import type { Urls } from '@/base/records';
import type { HQtrunkData, StockTypeClass, StockTypeSelection } from '../types';
import type { BookingHost } from './Unanswered';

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
  /**
   * Asks whether goods that go out now have what unanswered ones may have used up. True where the user says that it was
   * booked with those: `typedata` then has it no more.
   */
  asksForAmounts?(host: BookingHost, goods: string[], selection?: StockTypeSelection): Promise<boolean>;
  /** True where the goods need a vehicle that the user has not named yet; he is asked for it. */
  asksForTrip?(): boolean;
}
