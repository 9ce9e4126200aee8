import { success, type Outcome, type Pending } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import type { Page } from '@/kit/PagedList';
import type { EffectiveType, StockTypeSelection } from '../types';
import type { ManualProduct } from './ManualInputList';

/** Products without a barcode, as the server offers them for entry by hand. */

export interface OfferPage<Goods = ManualProduct> {
  list?: Goods[];
  total?: number | string;
}

/** How the stock service is asked for them. What they cost depends on how they are sold. */
export const offerQuery = (
  { page, pagesize, searchKey = '' }: Page & { searchKey?: string },
  type: EffectiveType,
  { sales_mode }: StockTypeSelection,
  isParts: boolean,
) => ({
  type,
  page,
  pageSize: pagesize,
  searchString: searchKey,
  sales_model: sales_mode || '',
  parts: isParts ? 1 : '',
});

const identity = ['id', 'product_md5', 'productMd5', 'product_code', 'zhizaobm', 'dangci', 'qita'];

/** Names a product whatever was edited of it. */
export const nameOf = (product: object) =>
  identity.map((field) => (product as ManualProduct)[field] ?? '').join();

/** Finds products once more, by name, with what they cost by now. Those that are not offered any more are missing. */
export async function findAgain<Goods extends object = ManualProduct>(
  products: Goods[],
  load: (page: Page) => Pending<OfferPage<Goods> | null>,
  keyOf: (product: Goods) => string = nameOf,
): Promise<Outcome<Map<string, Goods>>> {
  const keys = new Set(products.map(keyOf));
  const found = new Map<string, Goods>();
  let seen = 0;
  for (let page = 1; found.size < keys.size; page += 1) {
    const reply = await load({ page, pagesize: 100 });
    if (!reply.ok) return reply;
    const rows = listOf(reply.data?.list);
    for (const row of rows) if (keys.has(keyOf(row))) found.set(keyOf(row), row);
    seen += rows.length;
    if (!rows.length || !(Number(reply.data?.total) > seen)) break;
  }
  return success(found);
}
