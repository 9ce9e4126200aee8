import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';

declare module '@/base/events' {
  interface AppEvents {
    /** A bid of the user was placed, changed, cancelled, or answered for its dispatch. */
    refJiyaList: void;
  }
}

type Amount = number | string | null;

/** A bid on a product. */
export interface BidRecord {
  id?: number | string;
  /** The product. */
  pid?: number | string;
  phone?: string | null;
  /** 0 placed, 1 and 2 due for dispatch, 3 dispatch confirmed, 4 cancelled. */
  state?: Amount;
  stateText?: string | null;
  number?: Amount;
  unitPrice?: Amount;
  pidTime?: string | null;
  linkName?: string | null;
  linkPhone?: string | null;
  province?: string | null;
  city?: string | null;
  /** The county. */
  country?: string | null;
  address?: string | null;
  remark?: string | null;
}

interface BidSummary {
  /** How many take part. */
  cnt?: Amount;
  /** How many doors they want. */
  totalNumber?: Amount;
  myBidRecord?: BidRecord | null;
}

/** A backlog product that the maker offers to dealers. */
export interface BidItem {
  id: number | string;
  /** 1 at a fixed price, else to whoever bids most. */
  way?: Amount;
  /** 1 in progress, 2 finished. */
  state?: Amount;
  stateText?: string | null;
  productName?: string | null;
  productMsg?: string | null;
  remark?: string | null;
  /** In doors. */
  number?: Amount;
  unitPrice?: Amount;
  /** A file id. */
  smallImg?: string | null;
  image?: string | string[] | null;
  detailes?: string | null;
  province?: string | null;
  city?: string | null;
  /** The least that a bidder takes. */
  minimunBid?: Amount;
  /** The lowest bid as a multiple of the unit price. */
  pricerate?: Amount;
  pricesub?: Amount;
  summaryPrice?: BidSummary | null;
  /** Of one that is due for dispatch: how many the user gets, and at what price. */
  cjnubber?: Amount;
  cjprice?: Amount;
}

export interface BidPage {
  list?: BidItem[] | null;
  total?: Amount;
}

export const ways = { price: 1, bid: 2 } as const;

export const hasFixedPrice = ({ way }: BidItem) => String(way) === String(ways.price);

export const ownBidOn = ({ summaryPrice }: BidItem) => summaryPrice?.myBidRecord ?? undefined;

/** Negative where more is wanted than there is. */
export const remainderOf = ({ number, summaryPrice }: BidItem) =>
  wholeNumber(number) - wholeNumber(summaryPrice?.totalNumber);

const grey = '#D8D8D8';
const ownColours: Record<string, string> = { 0: '#10DBDD', 1: '#58A0FF', 3: '#10DBDD' };
const colours: Record<string, string> = { 1: '#FF6E6E' };

/** The state that a product shows: with `fromMine` that of the user's bid, where he has one. */
export function getShowState(item: BidItem, fromMine = false) {
  const own = ownBidOn(item);
  const isOwn = fromMine && isDataValid(own?.state);
  const { state, stateText } = isOwn ? own! : item;
  return { state, stateText, stateBg: (isOwn ? ownColours : colours)[String(state)] ?? grey };
}
