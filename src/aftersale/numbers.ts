/** The number that a text begins with: "20.5元" is 20.5. */
export function leadingNumber(value: unknown): number | undefined {
  const number = parseFloat(String(value ?? '').replace(/,/g, ''));
  return Number.isNaN(number) ? undefined : number;
}

/** Of doors and pieces; what is no number counts 0. */
export const wholeNumber = (value: unknown) => Math.trunc(leadingNumber(value) ?? 0);
