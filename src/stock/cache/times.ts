import { Format } from '@/base/constStr';

/** Times of the scan cache are compared as text. */
export const timeText = (date = new Date()) => Format(date, 'yyyy-MM-dd hh:mm:ss');

const boundaryOf = (year: number, month: number) => timeText(new Date(year, month, 1, 4));

/** A month of the stock begins on its first day at 04:00. What was scanned before belongs to the last one. */
export const monthBoundary = (now = new Date()) => boundaryOf(now.getFullYear(), now.getMonth());

/** When the running month of the stock began; early on the first day that is still the last one. */
export const monthStart = (now = new Date()) => {
  const boundary = monthBoundary(now);
  return timeText(now) <= boundary ? boundaryOf(now.getFullYear(), now.getMonth() - 1) : boundary;
};
