import { dayNumber } from '@/base/tools/days';
import { parseDate } from '@/base/tools/parseDate';
import type { FieldValues } from '@/workflow/parts';

/** From when to when a repair was under way: two fields of a step. */
export interface Period {
  start: string;
  end: string;
  /** The field that has its length in days. */
  cycle?: string;
}

/** To the minute, or to the day where one of them has no time: nobody picks the seconds. */
function isAfter(date: string, other: string) {
  const length = Math.min(date.length, other.length, 'yyyy-MM-dd hh:mm'.length);
  return date.slice(0, length) > other.slice(0, length);
}

/** Why one of its two dates can't be `date`, a text "yyyy-MM-dd hh:mm". It ends on the day `latest` or before. */
export function dateProblem(
  { start, end }: Period,
  key: string,
  date: string,
  values: FieldValues,
  latest?: string,
) {
  const other = String(values[key === start ? end : start] || date);
  if (key === start && isAfter(date, other)) return '处理开始日期必须小于处理完成日期';
  if (key === end && isAfter(other, date)) return '处理完成日期必须大于处理开始日期';
  return key === end && latest && isAfter(date, latest) ? '处理完成日期必须不大于当前日期' : undefined;
}

/** The days from the start to the end; undefined as long as one of them is missing. */
export function daysOf({ start, end }: Period, values: FieldValues) {
  const [from, to] = [start, end].map((key) => parseDate(values[key] as string | undefined));
  return from && to && dayNumber(to) - dayNumber(from);
}
