import { money, sum } from '@/kit/money';

/** The number that a text begins with: "20.5元" is 20.5. */
export function leadingNumber(value: unknown): number | undefined {
  const number = parseFloat(String(value ?? '').replace(/,/g, ''));
  return Number.isNaN(number) ? undefined : number;
}

/** Of doors and pieces; what is no number counts 0. */
export const wholeNumber = (value: unknown) => Math.trunc(leadingNumber(value) ?? 0);

/** Amounts added up, as a text: with its cents, but without needless zeros. */
export const totalOf = (amounts: unknown[]) => String(Number(money(sum(amounts.map(leadingNumber)))));
