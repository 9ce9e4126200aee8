import { today } from '@/base/tools/days';
import type { PricedLine } from './records';

/** Whether a date lies before today. */
export const isPast = (date: unknown) =>
  /^\d{4}-\d\d-\d\d/.test(String(date)) && String(date).slice(0, 10) < today();

/** The fields of a line that want the door by a day which has passed. */
export const pastDatesOf = (line: PricedLine) =>
  Object.keys(line).filter((field) => field.includes('_date') && isPast(line[field]));

export const withoutPastDates = (line: PricedLine): PricedLine => ({
  ...line,
  ...Object.fromEntries(pastDatesOf(line).map((field) => [field, ''])),
});
