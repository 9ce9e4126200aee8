import { isDataValid } from '@/base/isDataValid';
import type { Consignee, DropOption, PlanCustomer } from '../records';

/** Where the goods are unloaded. A way of unloading has as its value how many places there are. */

/** The way for so many places; -1 when there is none. */
export const getUnloadWayActiveTab = (ways: DropOption[], places: number) =>
  places > ways.length
    ? ways.length - 1
    : ways.findIndex(({ value }) => parseInt(String(value), 10) === places);

export const isStarted = ({ linkman, telphone, province, street }: Consignee) =>
  [linkman, telphone, province, street].some(isDataValid);

export const isComplete = ({ linkman, telphone, street }: Consignee) =>
  [linkman, telphone, street].every(isDataValid);

/** Room for so many addresses. Those that are filled in stay, also beyond it. */
export function changeUnloadWayTab(addresses: Consignee[], places: number): Consignee[] {
  const filled = addresses.filter(isStarted);
  const missing = Math.max(places - filled.length, 0);
  return [...filled, ...Array.from({ length: missing }, () => ({}))];
}

/** The goods go to the customer, as far as the first address doesn't say something else. */
export function withCustomer([first = {}, ...others]: Consignee[], customer: PlanCustomer): Consignee[] {
  if (isDataValid(first.linkman)) return [first, ...others];
  const { customerName: linkman, telphone, province, city, county, addressDetail: street } = customer;
  const hasPlace = isDataValid(first.province) || isDataValid(first.street);
  const place = hasPlace ? {} : { province, city, county, street };
  return [{ ...first, ...place, linkman, telphone: first.telphone || telphone }, ...others];
}
