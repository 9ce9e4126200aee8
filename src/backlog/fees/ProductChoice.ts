import { Choice } from '@/kit/Choice';
import type { FeeBarcode, JiyaFeeProduct } from './fees';

/** Products of the stock-age table, each with those of its barcodes that the user wants. */
export class ProductChoice extends Choice<
  JiyaFeeProduct,
  Pick<JiyaFeeProduct, 'selCodes' | 'num' | 'isSelAll'>
> {
  constructor(chosen: JiyaFeeProduct[]) {
    super(({ pro_age_md5 }) => pro_age_md5 ?? '');
    for (const product of chosen) this.choose(product, product.selCodes ?? []);
    this.markSent();
  }

  get total() {
    return this.sum(({ num }) => num);
  }

  choose(product: JiyaFeeProduct, selCodes: FeeBarcode[]) {
    const num = selCodes.length;
    this.edit(product, { selCodes, num, isSelAll: num > 0 && num === product.procoelist?.length });
    this.set(product, true);
  }

  drop(product: JiyaFeeProduct) {
    this.set(product, false);
    this.markSent([product]);
  }

  codesOf = (product: JiyaFeeProduct) => (this.has(product) ? (this.edited(product).selCodes ?? []) : []);
}
