import { Model } from '@/kit/Model';
import { sum, wholeNumber } from '@/kit/money';
import type { ManualEntryRow } from '../types';
import type { Booking } from './scanItems';

/** Parts without a barcode that go out with scanned goods. */
export class ChosenParts extends Model {
  data: ManualEntryRow[] = [];
  /** What they are left over from: the goods were booked so, and they were not. */
  booking?: Booking;
  /** Nobody has answered whether they were booked. */
  inDoubt = false;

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

  /** What is no whole number counts as none. */
  amountOf = (part: ManualEntryRow) => wholeNumber(part[this.amountField]);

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

  remove = (index: number) => this.set(this.data.filter((_, place) => place !== index));
}
