import { isDataValid } from '@/base/isDataValid';
import { spendTap } from '@/base/taps';
import { cheackNonInteger } from '@/base/tools/checks';
import { Choice } from '@/kit/Choice';
import { leadingNumber, sum } from '@/kit/money';
import type { CenterStorageProductRow as ProductRow, SettlementPrices } from '../records';

/** What the user gives a product on a plan. */
type ProductEdits = Pick<ProductRow, 'check_num' | 'delivery_type' | 'sale_price' | keyof SettlementPrices>;

const givenFields = [
  ...([
    'check_num',
    'delivery_type',
    'sale_price',
    'price_method',
    'square_price',
    'accessory_price',
  ] as const),
  ...(['sales_price', 'component_price', 'is_include_tax', 'is_freight', 'is_accessories'] as const),
  'price_remark',
] as const satisfies (keyof ProductEdits)[];

export const isDoor = ({ order_db }: ProductRow) => isDataValid(order_db);

/** A price that counts: servers and inputs hold texts as well. */
export const pricePaid = (price: unknown) => Math.max(0, leadingNumber(price) ?? 0);

/** A quantity as it is sent. */
export const postedCount = (count: ProductRow['check_num']) =>
  cheackNonInteger(count) ? Number(count) : count;

export const totalOf = (products: ProductRow[]) =>
  sum(products.map(({ check_num }) => check_num).filter(cheackNonInteger));

interface SelectionRules {
  /** Delivery types and prices are given here. */
  setsPrices?: boolean;
  /** The user's department sells: it usually ships to the customer. */
  sells?: boolean;
  /** The base chooses, which sets no prices: without one a product can't go to the customer. */
  byBase?: boolean;
}

/**
 * Products of a plan with the quantities, delivery types and prices that the user gives them. What he chose outlives
 * searches and reloads; how much there is in stock is always the server's newest word.
 */
export class ProductSelection extends Choice<ProductRow, ProductEdits> {
  private readonly seen = new WeakMap<
    ProductRow,
    { chosen?: ProductRow; edits?: object; product: ProductRow }
  >();

  private hasBegun = false;

  constructor(private readonly rules: SelectionRules = {}) {
    super(({ product_md5 }) => product_md5);
  }

  /** Takes these products, as they are, for the only ones chosen. */
  begin(products: ProductRow[]) {
    const isStart = !this.hasBegun;
    this.hasBegun = true;
    this.picked.clear();
    for (const product of products) {
      super.edit(product, Object.fromEntries(givenFields.map((field) => [field, product[field] ?? ''])));
    }
    // Later ones the user has chosen on another screen.
    if (isStart) this.markSent();
    this.add(products);
    return this;
  }

  /** Takes a product out. The next one moves under the finger. */
  drop = (product: ProductRow) => {
    spendTap();
    this.set(product, false);
  };

  /** The product as the user sees it: the same record until something about it changes. */
  override edited = (row: ProductRow): ProductRow => {
    const chosen = this.picked.get(this.key(row));
    const edits = this.editsOf(row);
    const seen = this.seen.get(row);
    if (seen && seen.chosen === chosen && seen.edits === edits) return seen.product;
    const { jiecun, supplyAmount } = row;
    const known = { ...row, ...chosen, jiecun, supplyAmount };
    const given = { ...known, ...edits };
    const product = { ...given, ...this.startOf(given, known.sale_price) };
    this.seen.set(row, { chosen, edits, product });
    return product;
  };

  override refresh(rows: ProductRow[]) {
    super.refresh(rows.map(this.edited));
  }

  protected override add(rows: ProductRow[]) {
    super.add(rows.map(this.edited));
  }

  /** Fills in what nobody has given yet. A price that the user types does not change how the product is delivered. */
  private startOf(product: ProductRow, serverPrice: unknown): Partial<ProductRow> {
    const { check_num, jiecun, delivery_type, price_method } = product;
    const { setsPrices, sells, byBase } = this.rules;
    const isShort = isDataValid(jiecun) && Number(jiecun) < 1;
    const shipsToCustomer = !byBase && (sells || pricePaid(serverPrice) > 0);
    return {
      check_num: isDataValid(check_num) ? check_num : isShort ? jiecun : 1,
      ...(setsPrices && {
        delivery_type: delivery_type || (shipsToCustomer ? '发货至客户' : '库房备货'),
        // A fitting is priced by the piece.
        price_method: price_method || (isDoor(product) ? price_method : '按樘计价'),
      }),
    };
  }
}

/** What a screen gets of the products that were chosen on another. */
export interface SelData {
  selData: ProductRow[];
  postProduct: { products: object[]; totalNum: string };
}

export function getSelData(rows: ProductRow[]): SelData {
  const selData = rows.map((row) => ({ ...row, check_num: postedCount(row.check_num) }));
  const products = selData.map(({ product_md5, check_num, sale_price, delivery_type }) => ({
    product_md5,
    num: check_num,
    sale_price: pricePaid(sale_price),
    delivery_type,
  }));
  return { selData, postProduct: { products, totalNum: String(totalOf(selData)) } };
}
