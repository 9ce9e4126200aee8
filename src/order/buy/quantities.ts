import { isDataValid } from '@/base/isDataValid';
import { decimal, leadingNumber, wholeNumber } from '@/kit/money';
import type { ProductRow } from '../records';

export interface Counted {
  amount?: number | string;
}

export const noQuantity = '请设置调整产品数量';

export const isWanted = ({ amount }: Counted) => (leadingNumber(amount) ?? 0) > 0;

export const piecesOf = (rows: Counted[]) => rows.reduce((sum, { amount }) => sum + wholeNumber(amount), 0);

/** What a field comes to over all pieces. A price that is not known yet counts as 0. */
export const totalOf = (rows: ProductRow[], field: 'uint_price' | 'oeb13' | 'totalcube') =>
  // Carts are long, and this is told anew with every tick: each row costs one number.
  rows
    .reduce((sum, row) => sum.plus(decimal(row[field]).times(wholeNumber(row.amount))), decimal(0))
    .toNumber();

/** What a row is called when the user gave it no name. */
export const productName = ({ collect_name, huase, guige }: ProductRow) =>
  isDataValid(collect_name) ? collect_name : [huase, guige].join('  ');
