import { PrefixScanRecords } from '@/scan';
import { feeScans } from './feeScans';

export class JiyaScanRecord extends PrefixScanRecords {
  protected override products = feeScans;
}
