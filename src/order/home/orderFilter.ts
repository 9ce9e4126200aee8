import { getAfterDayDate, getBeforeDayDate } from '@/base/tools/days';

/**
 * What the four order lists are narrowed to: a period; then a keyword, or a door type with the values of some of its
 * attributes by column name.
 */
export type OrderFilter = {
  startTime: string;
  endTime: string;
  keyWord?: string;
  door_type?: string;
  [column: string]: string | undefined;
};

export type Period = Pick<OrderFilter, 'startTime' | 'endTime'>;

/** The last half year. */
export const defaultPeriod = (): Period => ({
  startTime: getBeforeDayDate(180, 'yyyy-MM-dd').dateStr,
  endTime: getAfterDayDate(1, 'yyyy-MM-dd').dateStr,
});
