import { Screen } from '@/ui/screen/Screen';
import type { HQtrunkData, StockMainData, StockTypeSelection } from '../contract';

export interface ScanIndexParams {
  /** Where the kinds of business come from, unless `mainData` has them. */
  seltypeurl?: string;
  mainData?: StockMainData;
  /** The kind that was chosen last. */
  classId?: number | '';
  typename?: string;
  typeId?: string | number;
  pricingMethods?: string[];
  /** A shipping plan to scan against, laid over the selection. */
  planInfo?: StockTypeSelection;
  HQtrunkData?: HQtrunkData;
  /** Called after every submission. */
  refreshCallback?(): void;
}

export class ScanIndex extends Screen<ScanIndexParams> {
  protected override renderContent() {
    return null;
  }
}
