import { validateSeltmentPrice } from '@/base/tools/settlementPrice';
import type { CenterStorageProductRow } from '../records';

export const hasQuantities = (products: CenterStorageProductRow[]) =>
  products.every(({ check_num }) => Number(check_num) > 0);

/** What goes to a customer needs its whole price. The user is told what is missing. */
export const hasPrices = (products: CenterStorageProductRow[]) =>
  !products.some((product) => product.delivery_type === '发货至客户' && validateSeltmentPrice(product, true));
