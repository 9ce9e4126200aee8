import { PrefixScanRecords } from '@/scan';
import { pricedDoors } from './pricedDoors';

export class PricedDoorRecords extends PrefixScanRecords {
  protected override products = pricedDoors;
}
