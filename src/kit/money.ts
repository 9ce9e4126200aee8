import Big from 'big.js';

/** An exact number of whatever a server or an input holds, also "1,280.50" or " 12 "; what is no number counts as 0. */
export function decimal(value: unknown): Big {
  try {
    return new Big(String(value ?? '').replace(/^\s+|,|\s+$/g, ''));
  } catch {
    return new Big(0);
  }
}

/** The number that a value begins with: 1280.5 of "1,280.5元". */
export function leadingNumber(value: unknown): number | undefined {
  const number = parseFloat(String(value ?? '').replace(/,/g, ''));
  return Number.isFinite(number) ? number : undefined;
}

/** A quantity, such as "1,280", "20.0" or "12樘", in whole pieces; what is no number counts as 0. */
export const wholeNumber = (value: unknown) => Math.trunc(leadingNumber(value) ?? 0) || 0;

export const sum = (values: unknown[]) =>
  values.reduce<Big>((total, value) => total.plus(decimal(value)), new Big(0)).toNumber();

export const times = (...factors: unknown[]) =>
  factors.reduce<Big>((product, factor) => product.times(decimal(factor)), new Big(1)).toNumber();

/** An amount as text with its cents, rounded half up. */
export const money = (value: unknown, digits = 2) => decimal(value).toFixed(digits);
