/** Year, month, day, hour and minute of a date: what its wheels show. */
type DateParts = number[];

export interface DateLimits {
  minimumDate?: Date;
  maximumDate?: Date;
}

export const partsOf = (date: Date): DateParts => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
];

export const dateOf = ([year = 0, month = 1, day, hour, minute]: DateParts, seconds: number) =>
  new Date(year, month - 1, day, hour, minute, seconds);

export const within = (date: Date, { minimumDate = date, maximumDate = date }: DateLimits) =>
  date < minimumDate ? minimumDate : date > maximumDate ? maximumDate : date;

/** The lowest and the highest value of a part, which the parts before it decide. */
export function rangeOf(part: number, parts: DateParts, { minimumDate, maximumDate }: DateLimits) {
  const [year = 0, month = 0] = parts;
  const natural = [
    [1900, 2100],
    [1, 12],
    [1, new Date(year, month, 0).getDate()],
    [0, 23],
    [0, 59],
  ][part]!;
  const limitBy = (date?: Date) => {
    const limits = date && partsOf(date);
    return limits?.slice(0, part).every((value, i) => value === parts[i]) ? limits[part] : undefined;
  };
  const lowest = limitBy(minimumDate) ?? natural[0]!;
  return [lowest, Math.max(lowest, limitBy(maximumDate) ?? natural[1]!)] as const;
}

/** The nearest parts that make a date within the limits: 31 February becomes the last day of that month. */
export const fit = (parts: DateParts, limits: DateLimits): DateParts =>
  parts.reduce<DateParts>((fitted, value, part) => {
    const [lowest, highest] = rangeOf(part, fitted, limits);
    return [...fitted, Math.min(Math.max(value, lowest), highest)];
  }, []);
