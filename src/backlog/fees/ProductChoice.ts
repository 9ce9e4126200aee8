import { Choice } from '@/kit/Choice';
import type { FeeBarcode, JiyaFeeProduct } from './fees';

/** Products of the stock-age table, each with those of its barcodes that the user wants. */
export class ProductChoice extends Choice<JiyaFeeProduct, Pick<JiyaFeeProduct, 'selCodes' | 'num'>> {
  constructor(chosen: JiyaFeeProduct[]) {
    super(({ pro_age_md5 }) => pro_age_md5 ?? '');
    for (const product of chosen) this.choose(product, product.selCodes ?? []);
    this.markSent();
  }

  get total() {
    return this.sum(({ num }) => num);
  }

  choose(product: JiyaFeeProduct, selCodes: FeeBarcode[]) {
    this.edit(product, { selCodes, num: selCodes.length });
    this.set(product, true);
  }

  drop(product: JiyaFeeProduct) {
    this.set(product, false);
    this.markSent([product]);
  }

  codesOf = (product: JiyaFeeProduct) => (this.has(product) ? (this.edited(product).selCodes ?? []) : []);

  hasWhole(product: JiyaFeeProduct) {
    const codes = product.procoelist ?? [];
    return codes.length > 0 && this.codesOf(product).length === codes.length;
  }
}
