import { Screen } from '@/ui/screen/Screen';
import type { StockTypeSelection } from '../contract';

export interface ScanHistoryDetailParams {
  /** The address of the barcode lookup. */
  queryUrl?: string;
  effectiveType?: number | string;
  /** "basestore" shows the products of the base general store. */
  fromPage?: string;
  /** Called after every code that was entered again. */
  callback?(): void;
  typeData?: StockTypeSelection;
}

export class ScanHistoryDetail extends Screen<ScanHistoryDetailParams> {
  protected override renderContent() {
    return null;
  }
}
