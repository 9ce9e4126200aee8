import { isDataValid } from '@/base/isDataValid';
import { Choice } from '@/kit/Choice';
import { wholeNumber } from '@/kit/money';
import type { BacklogProduct } from './handling';

type Picked = Pick<BacklogProduct, 'num' | 'sales_price'>;

/** Products picked from the backlog stock, each with a quantity and a price. */
export class ManualChoice extends Choice<BacklogProduct, Picked> {
  constructor(readonly before: BacklogProduct[]) {
    super(({ product_md5 }) => product_md5 ?? '');
    for (const product of before) {
      const { num, sales_price } = product;
      this.edit(product, { num, sales_price });
      this.set(product, true);
    }
    this.markSent();
  }

  /** As the user sees it: one piece unless he says otherwise, and never more than there are. */
  shown = (product: BacklogProduct) => {
    const { num = 1, sales_price, ...edited } = this.edited(product);
    const most = isDataValid(product.counts) ? wholeNumber(product.counts) : 1;
    return {
      ...edited,
      num: Math.min(num, most),
      most,
      sales_price: isDataValid(sales_price) ? sales_price : '0',
    };
  };

  get products(): BacklogProduct[] {
    return [...this.picked.values()].map((product) => {
      const { most: _, ...shown } = this.shown(product);
      return shown;
    });
  }
}
