import { isDataValid } from '@/base/isDataValid';
import type { Consignee, DropOption, PlanCustomer } from '../records';

/** Where the goods are unloaded. A way of unloading has as its value how many places there are. */

export interface Unloading extends Consignee {
  /** What of it came with the plan's customer. */
  ofCustomer?: Consignee;
}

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
export function changeUnloadWayTab(addresses: Unloading[], places: number): Unloading[] {
  const filled = addresses.filter(isStarted);
  const missing = Math.max(places - filled.length, 0);
  return [...filled, ...Array.from({ length: missing }, () => ({}))];
}

/** Where the goods go for a customer. */
function placeOf({ customerName, telphone, province, city, county, addressDetail }: PlanCustomer): Consignee {
  return { linkman: customerName, telphone, province, city, county, street: addressDetail };
}

/** Whom the goods of a saved plan go to, with what of it is the customer's own place. */
export function withOrigin([first = {}, ...others]: Unloading[], customer: PlanCustomer): Unloading[] {
  const ofCustomer = placeOf(customer);
  const isHis = (['linkman', 'street'] as const).every(
    (field) => isDataValid(first[field]) && first[field] === ofCustomer[field],
  );
  return [isHis ? { ...first, ofCustomer } : first, ...others];
}

/** A place makes sense only as a whole. */
const parts = [['linkman'], ['telphone'], ['province', 'city', 'county', 'street']] as const;

/**
 * The goods go to the customer, as far as the first address doesn't say something else. What came with the customer
 * before him gives way.
 */
export function withCustomer([first = {}, ...others]: Unloading[], customer: PlanCustomer): Unloading[] {
  const { ofCustomer: former, ...address } = first;
  if (!former && isDataValid(address.linkman)) return [first, ...others];
  const offers = placeOf(customer);
  const open = parts.filter((part) =>
    part.every((field) => !address[field] || address[field] === former?.[field]),
  );
  const ofCustomer = Object.fromEntries(open.flat().map((field) => [field, offers[field]]));
  return [{ ...address, ...ofCustomer, ofCustomer }, ...others];
}
