import { isDataValid } from '@/base/isDataValid';
import { humpToUnderline } from '@/base/tools/keyCase';
import { isSame } from '@/kit/changes';
import { leadingNumber, sum } from '@/kit/money';
import type { KeyFamily } from '../product/productFields';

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

const names = {
  dealer: { id: 'customer_id', name: 'customer_name', parts: 'quantity_split' },
  baseStore: { id: 'customerId', name: 'customerName', parts: 'quantitySplit' },
} as const;

type Goods = Record<string, unknown>;

/** What is kept of a split: its parts, and whom the goods were for. */
export const splitOf = (goods: Goods, parts: object[], family: KeyFamily) => ({
  [names[family].parts]: parts,
  splitFor: goods[names[family].id],
});

/**
 * Edited goods. Parts for the customer whom these had when they were split go to the present one with them. A split that
 * no longer adds up, since there are more or fewer of the goods by now, doesn't count.
 */
export function withParts<Line extends Goods>(before: Goods, edited: Line, family: KeyFamily) {
  const { id, name, parts } = names[family];
  const { splitFor = before[id], ...goods } = edited;
  const split = goods[parts];
  if ('splitFor' in edited && splitProblem(split as QuantitySplitRow[], goods.amount))
    return { ...goods, [parts]: before[parts] } as unknown as Line;
  if (!Array.isArray(split) || isSame(goods[id], splitFor)) return goods as Line;
  const customer = { [id]: goods[id], [name]: goods[name] };
  const moved = split.map((part) =>
    part && typeof part === 'object' && isSame(part[id], splitFor) ? { ...part, ...customer } : part,
  );
  return { ...goods, [parts]: moved } as unknown as Line;
}

/** A quantity after a keystroke: what can't be one changes nothing. */
export const typedQuantity = (typed: string, before?: number | string) =>
  typed === '' ? '' : isWhole(typed) ? Number(typed) : (before ?? '');

export function splitProblem(rows: QuantitySplitRow[], amount: unknown) {
  if (rows.some(({ quantity }) => !(Number(quantity) > 0))) return '数量需大于0';
  return sum(rows.map(({ quantity }) => quantity)) !== leadingNumber(amount) && '数量录入有误！';
}
