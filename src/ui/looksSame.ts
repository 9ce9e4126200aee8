import { isValidElement } from 'react';

/** Lists and plain records; what has a life of its own is the same only as itself. */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) ||
  (Object.prototype.toString.call(value) === '[object Object]' &&
    Object.getPrototypeOf(value) === Object.prototype &&
    !isValidElement(value));

/**
 * Whether two sets of properties draw the same. Actions (`on…`) only count by being there: whoever skips a redraw
 * by this must look them up when they are called.
 */
export function looksSame(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (!isRecord(a) || !isRecord(b)) return false;
  return [...new Set([...Object.keys(a), ...Object.keys(b)])].every((key) =>
    /^on[A-Z]/.test(key) ? !a[key] === !b[key] : looksSame(a[key], b[key]),
  );
}
