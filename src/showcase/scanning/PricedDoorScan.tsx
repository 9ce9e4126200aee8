import { isDataValid } from '@/base/isDataValid';
import { PrefixScanPage, type MatchedProduct } from '@/scan';
import { pricedDoors, type PricedDoor } from './pricedDoors';

/** The model of a page on which goods are scanned by prefix. */
export class PricedDoorScan extends PrefixScanPage<PricedDoor> {
  override title = '扫码定价';
  protected override products = pricedDoors;

  protected override openRecords = () => this.push('pricedDoorRecords', {});

  protected override finish(doors: MatchedProduct<PricedDoor>[]) {
    if (!doors.length) return this.tell('请扫码录入产品');
    if (!doors.every(({ extra }) => isDataValid(extra))) return this.tell('请输入产品销售单价');
    return this.tell(doors.map(({ key, codes, extra }) => `${key} ${codes.length}×${extra}`).join('\n'));
  }
}
