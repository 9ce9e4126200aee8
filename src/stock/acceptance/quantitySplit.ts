import { isDataValid } from '@/base/isDataValid';
import { humpToUnderline } from '@/base/tools/keyCase';
import { sum } from '@/kit/money';

/** A part of some goods that goes to a customer of its own. */
export interface QuantitySplitRow {
  quantity?: number | string;
  customer_id?: string | number;
  customer_name?: string;
  sale_price?: string;
}

interface SplitLine {
  amount?: string | number;
  customer_id?: string | number;
  customer_name?: string;
  quantity_split?: unknown;
}

const isWhole = (value: unknown) => /^\+?[1-9]\d*$/.test(String(value));

/** The parts that goods are split into; one part before anybody has split them. */
export function startSplit(line: object, isCamelCase = false) {
  const { amount, customer_id, customer_name, quantity_split }: SplitLine = isCamelCase
    ? humpToUnderline(line)
    : line;
  const hasCustomer = isDataValid(customer_id) && isDataValid(customer_name);
  const empty: QuantitySplitRow = hasCustomer ? { customer_id, customer_name } : {};
  const known = Array.isArray(quantity_split) ? quantity_split : [];
  const rows = known.flatMap((part): QuantitySplitRow[] => {
    if (typeof part === 'object' && part !== null) return [{ ...part }];
    return isWhole(part) ? [{ ...empty, quantity: Number(part) }] : [];
  });
  return { rows: rows.length ? rows : [empty], amount, empty };
}

/** A quantity after a keystroke: what can't be one changes nothing. */
export const typedQuantity = (typed: string, before?: number | string) =>
  typed === '' ? '' : isWhole(typed) ? Number(typed) : (before ?? '');

export function splitProblem(rows: QuantitySplitRow[], amount: unknown) {
  if (rows.some(({ quantity }) => !(Number(quantity) > 0))) return '数量需大于0';
  return sum(rows.map(({ quantity }) => quantity)) !== Number(amount) && '数量录入有误！';
}
