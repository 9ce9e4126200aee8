import { postedSaleFields } from '../product/saleFields';

/** What goods are sold for, as a submission states it. Whoever doesn't sell them states that they have no prices. */
export const postedPrices = (goods: Record<string, unknown>, isSold = true) =>
  Object.fromEntries(
    Object.entries(postedSaleFields).map(([field, missing]) => [field, (isSold && goods[field]) || missing]),
  );
