import type { StockProduct } from '../cache/product';
import type { ScanGroup } from '../cache/ScanCache';
import { isPandian, isSale, type EffectiveType, type HQtrunkData, type StockTypeSelection } from '../types';
import { productFields, type KeyFamily } from '../product/productFields';
import { postedPrices } from '../submission/postedPrices';

/** What goods are booked as: what was chosen when their submission began, whatever is chosen meanwhile. */
export interface Booking {
  selection: StockTypeSelection;
  effectiveType: EffectiveType;
  truck: HQtrunkData;
}

const { 花色, 开向, 规格 } = productFields;

/** A product in one word, as the list and the submission write it. */
export const attributeOf = (product: StockProduct, family: KeyFamily = 'dealer') =>
  [花色, 开向, 规格].map((field) => product[field[family]] ?? '').join('');

export const readable = (barcode: string) => /^[a-z\d]+$/i.test(barcode);

/** A product with its barcodes, as it is submitted. */
export function scanItem(
  { type, typekey }: ScanGroup,
  product: StockProduct,
  barcodes: string[],
  { selection, truck }: Booking,
): object {
  const codes = barcodes.filter(readable);
  const { position_code, deliver_method, is_invoice, income_expenditure_mode } = selection;
  const item = {
    product_md5: typekey,
    amount: barcodes.length,
    attribute: attributeOf(product),
    position_code,
  };
  if (isPandian(selection)) {
    return { ...item, product_code: type, qc_price: product.qc_price || '0', barcode: codes };
  }
  // Who doesn't sell the goods sees none of the prices that were typed for a sale.
  const priced = isSale(selection) ? product : { ...product, ...product.found, qc_price: product.qc_price };
  return {
    ...item,
    ...postedPrices(priced),
    product_code: product.product_code,
    detail: { scan: codes },
    deliver_method,
    is_invoice,
    income_expenditure_mode,
    sales_mode: selection.sales_mode || '',
    owe_fee: selection.owe_fee || '0',
    delivery_mode: truck.operate_id ? truck.delivery_mode : selection.delivery_mode,
  };
}
