import { isDataValid } from '@/base/isDataValid';
import { readJson } from '@/base/json';
import { changesOf } from '@/kit/changes';

/** What the barcode lookup knows of a product, as it is kept on the phone. */
export interface StockProduct {
  product_md5?: string;
  product_code?: string;
  gongdanh?: string;
  qc_price?: string | number;
  /** The names of the base general store. */
  productMd5?: string;
  workOrderNo?: string;
  /** What its prices hold for: `conditionsOf` the lookup. Phones have some from before that lack it. */
  pricedFor?: string;
  /** What the server had in the fields that the user has filled in. */
  found?: Record<string, unknown>;
  /** For how much it leaves the base general store. The user types it. */
  transferPrice?: string | number;
  /** When it was looked up, "yyyy-MM-dd hh:mm:ss". */
  apptime?: string;
  [field: string]: unknown;
}

/** The product of a stored row, which holds its JSON text or the record itself; null when the text is broken. */
export function parseProductContent(countent: unknown): StockProduct | null {
  return typeof countent === 'string' ? (readJson(countent) ?? null) : (countent as StockProduct | null);
}

/** Goods as the user has edited them. What the server had there is kept beside it. */
export function editedGoods<Goods extends Pick<StockProduct, 'found'>>(before: Goods, edited: Goods): Goods {
  const changed = Object.keys(changesOf(before, edited)) as (keyof Goods)[];
  const found = Object.fromEntries(changed.map((field) => [field, before[field] ?? '']));
  return { ...edited, found: { ...found, ...before.found } };
}

/** Goods that were looked up anew, with what the user has typed over the ones before. */
export function renewedGoods<Goods extends StockProduct>(fresh: Goods, before: StockProduct = {}): Goods {
  const { found = {}, transferPrice } = before;
  const typed = [...Object.keys(found), ...(isDataValid(transferPrice) ? ['transferPrice'] : [])];
  const pick = (goods: StockProduct) => Object.fromEntries(typed.map((field) => [field, goods[field] ?? '']));
  return typed.length ? { ...fresh, ...pick(before), found: pick(fresh) } : fresh;
}

/** The key that the stock service gave the product. */
export const getProMd5 = ({ product_md5, productMd5 }: StockProduct) =>
  [product_md5, productMd5].find(isDataValid) ?? '';
