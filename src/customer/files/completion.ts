import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';
import type { CustomerFile, Id } from '../records';

/** What the file of a customer has beside his base data. */
export const fileSections = [
  { name: 'Market', title: '门市库房信息', short: '门市信息', route: 'marketInfo' },
  { name: 'Business', title: '经营概况信息', short: '经营信息', route: 'businessInfo' },
  { name: 'Relation', title: '关系维护信息', short: '关系信息', route: 'relationInfo' },
] as const;

export type FileSection = (typeof fileSections)[number];

/** The share of the base data, and of each section. */
const whole = 25;

/** How much of a customer's file is there, in percent. */
export function getShowSchedule(customer: CustomerFile): Id {
  const shares = fileSections.map(({ name }) => customer[`complete${name}`]);
  // One that is empty counts as nothing; without any of them the whole is known.
  if (shares.includes(undefined) || !shares.some(isDataValid)) return customer.schedule ?? 0;
  return shares.reduce<number>((sum, share) => sum + wholeNumber(share), whole);
}

export function isComplete(customer: CustomerFile, { name }: FileSection) {
  const share = customer[`complete${name}`];
  return isDataValid(share) ? wholeNumber(share) === whole : customer[`isComplete${name}`] === true;
}

/** The same while the base data is being filled in. It counts only until there is more than that. */
export function liveSchedule(customer: CustomerFile, base: boolean[]) {
  const stored = wholeNumber(getShowSchedule(customer));
  return stored > whole ? stored : (whole * base.filter(Boolean).length) / base.length;
}
