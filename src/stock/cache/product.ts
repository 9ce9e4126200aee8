import { isDataValid } from '@/base/isDataValid';
import { readJson } from '@/base/json';

/** What the barcode lookup knows of a product, as it is kept on the phone. */
export interface StockProduct {
  product_md5?: string;
  product_code?: string;
  gongdanh?: string;
  qc_price?: string | number;
  /** The names of the base general store. */
  productMd5?: string;
  workOrderNo?: string;
  /** For which region it was looked up, if for any: its prices are those of the region. */
  priceRegion?: string;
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

/** The key that the stock service gave the product. */
export const getProMd5 = ({ product_md5, productMd5 }: StockProduct) =>
  [product_md5, productMd5].find(isDataValid) ?? '';
