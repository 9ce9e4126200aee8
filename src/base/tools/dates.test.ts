import { Tools } from '@/ui/Tools';
import { Format } from '../constStr';

/** A Wednesday. */
const at = (text: string) => jest.setSystemTime(Tools.getAfterDayDate(0, '', text).date);

beforeEach(() => {
  jest.useFakeTimers();
  at('2024-01-10 08:30');
});
afterEach(() => jest.useRealTimers());

test('days around today', () => {
  expect(Tools.getCurrentMonthFirst(true)).toBe('2024-01-01');
  expect(Format(Tools.getCurrentMonthLast(), 'yyyy-MM-dd')).toBe('2024-01-31');
  expect(Tools.getCurrentWeekFirst(true)).toBe('2024-01-08');
  expect(Tools.getLastMonthEndDay(true)).toBe('2023-12-31');
  expect(Tools.getBeforeDayDate(10).dateStr).toBe('2023-12-31 08:30');
  expect(Tools.getAfterDayDate(1, 'yyyy-MM-dd', '2024-02-28').dateStr).toBe('2024-02-29');
  expect(Tools.getlastYear()).toEqual(new Date(2023, 0, 10, 8, 30));
  at('2024-01-14');
  expect(Tools.getCurrentWeekFirst(true)).toBe('2024-01-08');
});

test('a year that begins on 29 February ends on 28 February', () => {
  const end = Tools.subtractOneDay(Tools.addOneYear('2024-02-29'));
  expect(Format(end, 'yyyy-MM-dd')).toBe('2025-02-28');
  expect(Format(Tools.addOneDay(end), 'yyyy-MM-dd')).toBe('2025-03-01');
});

test.each([
  ['2024-1-10 07:00', '今天'],
  ['2024-01-09', '昨天'],
  ['2023-01-10', '01-10'],
  ['2024-01-11', '01-11'],
  ['待定', '待定'],
  [null, ''],
])('the day of %p is %s', (text, day) => expect(Tools.getDateData(text)).toBe(day));

test('with its time beside it', () => {
  expect(Tools.getDateData('2024-01-09 07:05:00', true)).toEqual({ date: '昨天', time: '07:05' });
});

test.each([
  ['2024-01-10 08:30', '2024-01-10 08:30:59', '刚刚'],
  ['2024-01-10 08:30', '2024-01-10 09:00', '刚刚'],
  ['2024-01-10 08:30', '2024-01-10 07:50', '40分钟前'],
  ['2024-01-10 08:30', '2024-01-10 07:00', '1小时前'],
  ['2024-01-10 08:30', '2024-01-09 09:00', '23小时前'],
  ['2024-01-10 08:30', '2024-01-09 08:00', '1天前'],
  ['2024-01-10 08:30', '2024-01-07', '3天前'],
  ['2024-03-01 00:03', '2024-02-29 23:58', '5分钟前'],
  ['2024-01-01 00:03', '2023-12-31 23:58', '5分钟前'],
  ['2024-01-10 08:30', '2023-12-20', '21天前'],
  ['2024-01-10 08:30', '2023-12-01', '1个月前'],
  ['2024-01-10 08:30', '2023-02-01', '11个月前'],
  ['2024-01-10 08:30', '2023-01-01', '1年前'],
  ['2024-01-10 08:30', '2021-06-01', '3年前'],
  ['2024-01-10 08:30', '不详', '不详'],
  ['2024-01-10 08:30', 'undefined', ''],
])('at %s a comment of %s is told as %s', (now, written, age) => {
  at(now);
  expect(Tools.getNewsCommentTime(written)).toBe(age);
});

test('server times in their short forms', () => {
  const text = '2024-03-05 04:07:09';
  expect([Tools.splitTime(text), Tools.formatNewsTime(text), Tools.getStrTime(text)]).toEqual([
    ...['2024-03-05', '2024-03-05 04:07', '04:07'],
  ]);
  expect([Tools.splitTime('-'), Tools.formatNewsTime(undefined)]).toEqual(['-', '']);
});

test.each([
  ['two days', 2 * 86400, { ShowHour: '2天', refreshTime: -1 }],
  ['two hours', 7200, { ShowHour: '2小时', refreshTime: 3600000, interval: 3600000 }],
  ['half an hour', 1800, { refreshTime: 600000, interval: 60000, stop_time: 1800 }],
  ['ten minutes', 600, { refreshTime: -1, interval: 1000, stop_time: 600 }],
  ['half a minute too late', -30, { refreshTime: -1, interval: 1000, stop_time: -30 }],
  ['an hour too late', -3600, { refreshData: true, stop_time: 0 }],
  ['an hour and a second too late', -3601, { refreshData: true, stop_time: 0 }],
])('the countdown with %s', (_, seconds, plan) => {
  const end = new Date(Date.now() + seconds * 1000);
  expect(Tools.formatLastTime(Format(end, 'yyyy-MM-dd hh:mm:ss'), 20, 1, 1)).toMatchObject(plan);
  expect(Tools.formatLastTime(seconds, 20, 1, 1, true)).toMatchObject(plan);
});

test('a countdown without a readable end is over', () => {
  expect(Tools.timeFormat('', 20)).toEqual({ type: 4, time: 0 });
});
