import type { StockProduct } from '../cache/product';
import type { KeyFamily } from '../product/productFields';
import { saleFields, type SaleField } from '../product/saleFields';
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

const { 仓位, 备注 } = saleFields;
const posted = Object.values<SaleField>(saleFields).filter((field) => field.posted !== undefined);

/** What can be filled in for goods, as every post sends it. */
export const getEditFiledData = (line: PendingAcceptItem, family: KeyFamily = 'dealer') => ({
  ...Object.fromEntries(posted.map((field) => [field[family], line[field[family]!] ?? ''])),
  [仓位[family]]: line[仓位[family]],
  [备注[family]]: line[备注[family]],
});
