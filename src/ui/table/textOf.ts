/** A value of a row as its cell shows it. */
export const textOf = (value: unknown) => (value == null || typeof value === 'boolean' ? '' : String(value));
