import { PrefixScanPage, type MatchedProduct } from '@/scan';
import { isPriced, type BacklogProduct } from './handling';
import { handlingScans } from './products';

export class HandlingScanPage extends PrefixScanPage<BacklogProduct, { finish(): void }> {
  protected override products = handlingScans;
  protected override openRecords = () => this.push('PsczScanRecord', {});

  protected override finish(products: MatchedProduct<BacklogProduct>[]) {
    if (!products.length) return this.tell('请扫码录入产品');
    if (!products.every(({ extra }) => isPriced(extra))) return this.tell('请输入产品销售单价');
    this.params.finish();
  }
}
