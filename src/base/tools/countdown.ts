import { parseDate } from './parseDate';

/** 1 = hours or days are left, 2 = minutes, 3 = the last minutes, 4 = over. */
export interface TimeLeft {
  type: 1 | 2 | 3 | 4;
  /** The seconds left. */
  time: number;
}

/** `endTime` is a date text, or with `isSeconds` the seconds left. */
export function timeFormat(
  endTime: string | number,
  minuteLimit: number,
  hourLimit = 1,
  isSeconds = false,
): TimeLeft {
  const end = isSeconds ? undefined : parseDate(String(endTime));
  const time = isSeconds ? Number(endTime) : Math.trunc((Number(end) - Date.now()) / 1000);
  // Also true for an end that can't be read.
  if (!(time > -60)) return { type: 4, time: 0 };
  if (time / 3600 > hourLimit) return { type: 1, time };
  return { type: Math.ceil((time / 60) % 60) > minuteLimit ? 2 : 3, time };
}

/** When a screen with a countdown redraws itself. Times are milliseconds, `stop_time` is the seconds left. */
export interface RefreshPlan {
  /** Until the next change of plan; -1 = none. */
  refreshTime?: number;
  interval?: number;
  stop_time: number;
  ShowHour?: string;
  /** Load anew: the time is over. */
  refreshData?: true;
}

export function formatLastTime(
  endTime: string | number,
  minuteLimit: number,
  hourLimit?: number,
  refreshAfterEnd?: boolean | number,
  isSeconds?: boolean,
): RefreshPlan {
  const { type, time } = timeFormat(endTime, minuteLimit, hourLimit, isSeconds);
  const days = Math.round(time / 86400);
  if (type === 1 && days > 1) {
    return { refreshTime: -1, interval: 3600000, stop_time: time, ShowHour: `${days}天` };
  }
  if (type === 1) {
    const hours = Math.round(time / 3600);
    return {
      refreshTime: 1000 * (time - 3600),
      interval: 3600000,
      stop_time: time,
      ShowHour: `${hours}小时`,
    };
  }
  if (type === 2) return { refreshTime: 1000 * (time - 1200), interval: 60000, stop_time: time };
  if (type === 3) return { refreshTime: -1, interval: 1000, stop_time: time };
  return refreshAfterEnd ? { refreshData: true, stop_time: 0 } : { refreshTime: -1, stop_time: 0 };
}
