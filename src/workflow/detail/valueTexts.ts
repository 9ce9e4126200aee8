import { isDataValid } from '@/base/isDataValid';
import type { AddressValue, DateRangeValue } from '../fields/FormItem';
import { isRecord } from '../fields/shownValue';
import { storedOrder, type OrderLine } from '../orders/orderLine';

export const addressText = ({ province = '', city = '', county = '', detail = '' }: AddressValue) =>
  [province, city, county, detail].join('');

export const dateRangeText = ({ startDate, endDate }: DateRangeValue) =>
  startDate || endDate ? `${startDate ?? ''} ~ ${endDate ?? ''}` : '';

/** Orders show by their numbers. An option may be a record or its text alone. One of a tree leads on to what was chosen below it. */
export function choiceText(option: unknown, labelName = 'text'): unknown {
  if (!isRecord(option)) return option;
  if (Array.isArray(option.data)) {
    return option.data.map((order: OrderLine) => storedOrder(order).orderNo).join('，');
  }
  const text = option[labelName] ?? option.text;
  if (!isRecord(option.children)) return text;
  return [text, choiceText(option.children, labelName)].filter(isDataValid).join('-');
}
