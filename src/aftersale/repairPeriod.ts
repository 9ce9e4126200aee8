import { parseDate } from '@/base/tools/parseDate';

function dayNumber(text?: string) {
  const date = parseDate(text);
  return date && Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (24 * 3600 * 1000);
}

/** How many days a repair took, 0 within one day; below 0 where it ends before it begins. */
export function daysFrom(start?: string, end?: string) {
  const [first, last] = [dayNumber(start), dayNumber(end)];
  return first === undefined || last === undefined ? undefined : last - first;
}
