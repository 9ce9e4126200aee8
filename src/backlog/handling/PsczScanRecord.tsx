import { PrefixScanRecords } from '@/scan';
import { handlingScans } from './products';

export class PsczScanRecord extends PrefixScanRecords {
  protected override products = handlingScans;
}
