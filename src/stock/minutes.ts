import { Format } from '@/base/constStr';
import { getBeforeDayDate } from '@/base/tools/days';
import type { Period, PeriodEnd } from '@/kit/period';
import type { DateSettings } from '@/ui/pickers/DatePickerModal';

const minute = 'yyyy-MM-dd hh:mm';

/** The last day, to the minute, and a little of what is to come: the server's clock may be ahead. */
export const lastDay = (): Required<Period> => ({
  startDate: getBeforeDayDate(1, minute).dateStr,
  endDate: Format(new Date(Date.now() + 10 * 60_000), minute),
});

/** How the user is asked for one end of such a period. */
export const minutePicker = (end: PeriodEnd): DateSettings => ({
  mode: 'datetime',
  titleIOS: end === 'startDate' ? '开始日期' : '结束日期',
});

/** A picked time without its seconds. */
export const toMinute = (time: string) => time.slice(0, minute.length);
