import type { StockProduct } from '../cache/product';
import { postedSaleFields } from '../product/saleFields';
import type { QuantitySplitRow } from './quantitySplit';

/** Goods of one product that wait for acceptance, with what the user has filled in for them. */
export interface PendingAcceptItem extends StockProduct {
  /** It has the one or the other, by where the goods come from. */
  record_id?: string | number;
  list_id?: string | number;
  amount?: string | number;
  customer_id?: string | number;
  customer_name?: string;
  /** How they are sold. */
  is_invoice?: string;
  sale_price?: string | number;
  quantity_split?: QuantitySplitRow[];
}

/** What can be filled in for goods, as every post sends it. */
export const getEditFiledData = (line: PendingAcceptItem) => ({
  ...Object.fromEntries(Object.keys(postedSaleFields).map((field) => [field, line[field] ?? ''])),
  position_code: line.position_code,
  finance_remark: line.finance_remark,
});
