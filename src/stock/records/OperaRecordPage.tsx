import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import type { StockTypeClass } from '../contract';

export interface OperaRecordPageParams {
  searchUrls?: Urls;
  /** What the filter offers. */
  typeData?: StockTypeClass[];
}

export class OperaRecordPage extends Screen<OperaRecordPageParams> {
  protected override renderContent() {
    return null;
  }
}
