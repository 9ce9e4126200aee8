import type { AddressValue, DateRangeValue } from '../fields/FormItem';

export const addressText = ({ province = '', city = '', county = '', detail = '' }: AddressValue) =>
  [province, city, county, detail].join('');

export const dateRangeText = ({ startDate, endDate }: DateRangeValue) =>
  `${startDate ?? ''} ~ ${endDate ?? ''}`;

/** An option may be a record or its text alone. One of a tree leads on to what was chosen below it. */
export function choiceText(option: any, labelName = 'text'): any {
  if (typeof option !== 'object') return option;
  const text = option?.[labelName] ?? option?.text;
  const below = option?.children;
  return below && !Array.isArray(below) ? `${text}-${choiceText(below, labelName)}` : text;
}
