import { leadingNumber, money, sum } from '@/kit/money';

/** Amounts added up, as a text: with its cents, but without needless zeros. */
export const totalOf = (amounts: unknown[]) => String(Number(money(sum(amounts.map(leadingNumber)))));
