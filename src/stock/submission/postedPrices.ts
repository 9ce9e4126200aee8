import { isSale, type HQtrunkData, type StockTypeSelection } from '../types';
import { postedSaleFields } from '../product/saleFields';

/** What goods are sold for, as a submission states it. Whoever doesn't sell them states that they have no prices. */
export const postedPrices = (goods: Record<string, unknown>, isSold = true) =>
  Object.fromEntries(
    Object.entries(postedSaleFields).map(([field, missing]) => [field, (isSold && goods[field]) || missing]),
  );

/** What goods without a barcode are booked as, under what is chosen now. */
export function postedEntry(
  goods: Record<string, unknown>,
  selection: StockTypeSelection,
  truck: HQtrunkData = {},
) {
  const isSold = isSale(selection);
  const { sales_mode, is_invoice, deliver_method, owe_fee } = selection;
  return {
    ...postedPrices(goods, isSold),
    deliver_method,
    sales_mode: sales_mode || '',
    is_invoice: is_invoice || '',
    owe_fee: (isSold && owe_fee) || '0',
    delivery_mode: truck.operate_id ? truck.delivery_mode : selection.delivery_mode,
  };
}
