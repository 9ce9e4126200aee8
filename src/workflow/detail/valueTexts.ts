import type { AddressValue, DateRangeValue } from '../fields/FormItem';

export const addressText = ({ province = '', city = '', county = '', detail = '' }: AddressValue) =>
  [province, city, county, detail].join('');

export const dateRangeText = ({ startDate, endDate }: DateRangeValue) =>
  `${startDate ?? ''} ~ ${endDate ?? ''}`;

/** An option may be a record or its text alone. */
export const optionText = (option: any, labelName = 'text') =>
  typeof option === 'object' ? (option?.[labelName] ?? option?.text) : option;
