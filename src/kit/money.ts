import Decimal from 'decimal.js';

type Amount = Decimal.Value | null | undefined;

/** An exact number of whatever a server or an input holds; what is no number counts as 0. */
export function decimal(value: unknown): Decimal {
  try {
    return new Decimal(value as Decimal.Value);
  } catch {
    return new Decimal(0);
  }
}

export const sum = (values: unknown[]) =>
  values.reduce<Decimal>((total, value) => total.plus(decimal(value)), new Decimal(0)).toNumber();

export const times = (...factors: Amount[]) =>
  factors.reduce<Decimal>((product, factor) => product.times(decimal(factor)), new Decimal(1)).toNumber();

/** An amount as text with its cents, rounded half up. */
export const money = (value: unknown, digits = 2) => decimal(value).toFixed(digits, Decimal.ROUND_HALF_UP);
