/** A stretch of days, each end as "yyyy-MM-dd" or missing. */
export interface Period {
  startDate?: string;
  endDate?: string;
}

export type PeriodEnd = keyof Period;

export const isReversed = ({ startDate, endDate }: Period) =>
  Boolean(startDate && endDate && startDate > endDate);
