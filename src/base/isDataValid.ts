/** The one test of having a value: 0 and false are values, an empty list is none. */
export function isDataValid<T>(value: T): value is NonNullable<T> {
  return !['', 'undefined', 'null'].includes(String(value ?? ''));
}
