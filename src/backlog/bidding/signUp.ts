import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { Api } from '@/kit/Api';
import { ensureToken } from '@/kit/enterBackend';
import { decimal, times, wholeNumber } from '@/kit/money';
import type { ReceiptAddress } from '@/order/parts';
import { hasFixedPrice, ways, type BidItem, type BidRecord } from './bid';

/** What the user fills in. */
export interface BidValues {
  number: number | string;
  unitPrice: number | string;
  remark: string;
  /** Where the doors go, once it was chosen or comes from the bid that is changed. */
  contact?: ReceiptAddress;
}

/** What a bid begins with, and how low it may go. */
export interface BidLimits {
  number: number | string;
  unitPrice: number | string;
  minNum: number;
  maxNum: number;
  /** None for a price that the user can't change. */
  minPrice?: number;
  step: number;
}

function leastNumber({ minimunBid, number }: BidItem) {
  const least = Math.min(wholeNumber(minimunBid), wholeNumber(number));
  return least > 0 ? least : 1;
}

/** A price that can't be changed goes out as it came; an open one starts in whole yuan. */
function priceOf(item: BidItem, own: BidRecord | undefined, isLocked: boolean) {
  if (own) return { unitPrice: own.unitPrice, minPrice: isLocked ? undefined : own.unitPrice };
  const start = wholeNumber(item.unitPrice);
  return { unitPrice: start, minPrice: Math.ceil(times(start, item.pricerate || 1)) };
}

export function limitsOf(item: BidItem, own: BidRecord | undefined, isLocked: boolean): BidLimits {
  const number = own ? (own.number ?? 10) : leastNumber(item);
  const { unitPrice, minPrice } = hasFixedPrice(item)
    ? { unitPrice: own?.unitPrice ?? item.unitPrice, minPrice: undefined }
    : priceOf(item, own, isLocked);
  return {
    number,
    unitPrice: unitPrice ?? '',
    minNum: wholeNumber(number),
    maxNum: wholeNumber(item.number) || 10,
    minPrice: minPrice === undefined ? undefined : decimal(minPrice).toNumber(),
    step: wholeNumber(item.pricesub) || 1,
  };
}

export const contactOf = (own: BidRecord): ReceiptAddress => ({
  linkman: own.linkName ?? '',
  telphone: own.linkPhone ?? '',
  province: own.province ?? '',
  city: own.city ?? '',
  county: own.country ?? '',
  street: own.address ?? '',
  address_detail: [own.province, own.city, own.country, own.address].join(),
});

/** The bid as it is sent. The address book has the house number apart. */
export const bidOf = (
  item: BidItem,
  own: BidRecord | undefined,
  { number, unitPrice, remark, contact = {} }: BidValues,
): BidRecord & { way: 1 | 2 } => ({
  id: own?.id,
  pid: own?.pid ?? item.id,
  linkName: contact.linkman ?? '',
  linkPhone: contact.telphone ?? '',
  province: contact.province ?? '',
  city: contact.city ?? '',
  country: contact.county ?? '',
  address: [contact.street, contact.detail].join(''),
  number,
  unitPrice,
  remark: remark.trim(),
  way: hasFixedPrice(item) ? ways.price : ways.bid,
});

/** What the user can change of a bid, to compare. */
const saidBy = ({ number, unitPrice, linkName, linkPhone, remark, ...place }: BidRecord) => {
  const address = [place.province, place.city, place.country, place.address].join();
  return [number, unitPrice, linkName, linkPhone, remark, address].join('\n');
};

/** Why a bid can't be sent. */
export function problemOf(bid: BidRecord, { minNum, minPrice }: BidLimits, own?: BidRecord) {
  if (!bid.number || Number(bid.number) < minNum) return `最低数量为${minNum}`;
  if (minPrice !== undefined && (!bid.unitPrice || Number(bid.unitPrice) < minPrice)) {
    return `最低竞标价格为${minPrice}`;
  }
  return own && saidBy(bid) === saidBy(own) ? '信息未发生改变' : undefined;
}

/** The first of the user's receipt addresses, which the order system has. */
export const defaultContact = (urls: Urls = {}) =>
  pending<ReceiptAddress>(async () => {
    const entry = await ensureToken('order', { tokenUrl: urls.getOrderToken ?? '' });
    if (!entry.ok) return entry;
    const found = await new Api('order', () => urls).get<ReceiptAddress[] | null>('addressIndex');
    return found.ok ? success(found.data?.[0] ?? {}) : found;
  });
