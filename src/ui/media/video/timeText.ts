/** A time in seconds as "01:01"; the minutes have no upper bound. */
export function timeText(time: number) {
  const seconds = Math.round(time);
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}
