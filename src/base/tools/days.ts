import { Format } from '../constStr';
import { parseDate } from './parseDate';

type AnyDate = Date | string | null;

/** The day as a date, or with `true` as the text that a filter sends. */
interface DayGetter {
  (): Date;
  (asText: true): string;
}

const dayGetter = (find: (year: number, month: number, day: number) => Date) =>
  ((asText?: true) => {
    const today = new Date();
    const date = find(today.getFullYear(), today.getMonth(), today.getDate());
    return asText ? Format(date, 'yyyy-MM-dd') : date;
  }) as DayGetter;

/** As records and calls write it. */
export const today = () => Format(new Date(), 'yyyy-MM-dd');
export const now = () => Format(new Date(), 'yyyy-MM-dd hh:mm:ss');

export const getCurrentMonthFirst = dayGetter((year, month) => new Date(year, month, 1));
export const getCurrentMonthLast = dayGetter((year, month) => new Date(year, month + 1, 0));
export const getLastMonthEndDay = dayGetter((year, month) => new Date(year, month, 0));
/** Weeks begin on Monday. */
export const getCurrentWeekFirst = dayGetter(
  (year, month, day) => new Date(year, month, day - ((new Date(year, month, day).getDay() + 6) % 7)),
);

/** The same time on another day; without a date that can be read, counted from now. */
function moved(from: AnyDate | undefined, { days = 0, years = 0 }) {
  const date = new Date(parseDate(from) ?? Date.now());
  date.setFullYear(date.getFullYear() + years, date.getMonth(), date.getDate() + days);
  return date;
}

export const addOneDay = (date: AnyDate) => moved(date, { days: 1 });
export const subtractOneDay = (date: AnyDate) => moved(date, { days: -1 });
/** From 29 February it is 1 March, so that a period of one year ends on 28 February. */
export const addOneYear = (date: AnyDate) => moved(date, { years: 1 });
export const getlastYear = () => moved(undefined, { years: -1 });

/** The number of a day, whatever the clocks do in between. */
export const dayNumber = (date: Date) =>
  Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (24 * 3600 * 1000);

/** How many days lie between two date texts, 0 within one day; below 0 where the second one is earlier. */
export function daysFrom(start?: string, end?: string) {
  const [first, last] = [parseDate(start), parseDate(end)];
  return first && last && dayNumber(last) - dayNumber(first);
}

export function getAfterDayDate(days: number, format = 'yyyy-MM-dd hh:mm', baseDate?: AnyDate) {
  const date = moved(baseDate, { days });
  return { date, dateStr: Format(date, format) };
}
export const getBeforeDayDate = (days: number, format?: string) => getAfterDayDate(-days, format);
