import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import type { HQtrunkData, ManualEntryRow, StockTypeClass, StockTypeSelection } from '../contract';

export interface ManualInputListParams {
  urls?: Urls;
  typedata?: StockTypeSelection;
  pricingMethods?: string[];
  /** The kind of business. With it the screen offers parts and hands them back. */
  type?: string | number;
  /** The parts that were chosen before. */
  oldData?: ManualEntryRow[];
  callback?(parts: ManualEntryRow[], total: number): void;
  HQtrunkData?: HQtrunkData;
  refreshCallback?(): void;
  saleTypeData?: StockTypeClass[];
  changeHQtrunk?(truck: HQtrunkData): void;
}

export class ManualInputList extends Screen<ManualInputListParams> {
  protected override renderContent() {
    return null;
  }
}
