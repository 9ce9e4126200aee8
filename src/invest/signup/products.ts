import { isDataValid } from '@/base/isDataValid';
import { Choice } from '@/kit/Choice';
import { money, sum, times, wholeNumber } from '@/kit/money';
import { finishedNumber } from '@/ui/form/numbers';
import type { SignUpProduct } from './signUps';

type Entry = Pick<SignUpProduct, 'amount' | 'unitPrice'>;

/** The models that a customer takes, with what was entered for each. */
export class ProductChoice extends Choice<SignUpProduct, Entry> {
  /** What a stored sign-up has, also of models that are no longer offered. */
  private stored: SignUpProduct[] = [];

  constructor() {
    super(({ productType }) => productType);
  }

  restore(products: SignUpProduct[]) {
    this.stored = products;
    this.add(products);
  }

  /** A row for each model: those that are offered, then what else was taken before. */
  rowsFor(offered: string[]): SignUpProduct[] {
    const before = new Map(this.stored.map((product) => [product.productType, product]));
    const rows = offered.map((productType) => before.get(productType) ?? { productType });
    return [...rows, ...this.stored.filter(({ productType }) => !offered.includes(productType))];
  }

  /** Whoever ticks a model wants at least one. */
  override toggle = (product: SignUpProduct) => {
    const isTaken = !this.has(product);
    if (isTaken && !isDataValid(this.edited(product).amount)) this.edit(product, { amount: '1' });
    this.set(product, isTaken);
  };

  get priced() {
    return this.rows.map(priced);
  }

  /** What is not there yet. */
  get missing() {
    const { rows } = this;
    if (!rows.length) return '请选择代理产品型号';
    if (rows.some(({ amount }) => wholeNumber(amount) <= 0)) return '请选择代理产品数量';
    return rows.some(({ unitPrice }) => !(Number(unitPrice) > 0)) && '请输入代理产品单价';
  }
}

/** With its amount as quantity and price stand now. */
export const priced = ({ productType, amount, unitPrice }: SignUpProduct): SignUpProduct => ({
  productType,
  amount,
  unitPrice: finishedNumber(String(unitPrice ?? '')),
  totalPrice: isDataValid(amount) && isDataValid(unitPrice) ? money(times(amount, unitPrice)) : '',
});

/** What products come to, how much of it is subsidised, and what is left to pay. */
export function sumsOf(products: SignUpProduct[], percent: unknown) {
  const total = money(sum(products.map(({ totalPrice }) => totalPrice)));
  const subsidy = money(times(total, percent, 0.01));
  return {
    quantity: sum(products.map(({ amount }) => wholeNumber(amount))),
    total,
    subsidy,
    toPay: money(sum([total, times(subsidy, -1)])),
  };
}
