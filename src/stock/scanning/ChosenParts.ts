import { Model } from '@/kit/Model';
import { sum, wholeNumber } from '@/kit/money';
import { renewedGoods } from '../cache/product';
import { nameOf } from '../handInput/offers';
import type { ManualProduct } from '../handInput/ManualInputList';
import type { ManualEntryRow } from '../types';
import type { Booking } from './scanItems';

/** Parts without a barcode that go out with scanned goods. */
export class ChosenParts extends Model {
  data: ManualEntryRow[] = [];
  /** What they are left over from: the goods were booked so, and they were not. */
  booking?: Booking;

  constructor(
    /** The field with their number. */
    private readonly amountField = 'amount',
  ) {
    super();
  }

  /** How many pieces there are. */
  get total() {
    return sum(this.data.map(this.amountOf));
  }

  /** They are lost with their page, also where the user leaves from the one beside it. */
  override get isUnsent() {
    return this.total > 0;
  }

  get names() {
    return this.data.map(nameOf);
  }

  /** What is no whole number counts as none. */
  amountOf = (part: ManualEntryRow) => wholeNumber(part[this.amountField]);

  /** Those whose prices hold for something else. What is left over keeps the prices of its goods. */
  pricedElsewhere(conditions: string) {
    return this.booking ? [] : this.data.filter(({ pricedFor }) => pricedFor !== conditions);
  }

  /** Gives them the prices of products that were found again. False where some weren't, and are gone. */
  renew(found: Map<string, ManualProduct>, pricedFor: string) {
    const { length } = this.data;
    const renewed = this.data.flatMap((part) => {
      if (part.pricedFor === pricedFor) return part;
      const fresh = found.get(nameOf(part));
      const { amount, qc_price } = part;
      return fresh ? { ...renewedGoods(fresh, part), amount, qc_price, pricedFor } : [];
    });
    this.set(renewed);
    return renewed.length === length;
  }

  set(parts: ManualEntryRow[]) {
    this.data = parts;
    if (!parts.length) this.booking = undefined;
    this.changed();
  }

  change(index: number, changes: object) {
    this.data = this.data.map((part, place) => (place === index ? { ...part, ...changes } : part));
    this.changed();
  }

  changeAmount = (index: number, amount: number) => this.change(index, { [this.amountField]: amount });
}
