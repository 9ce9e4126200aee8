import { Model } from '@/kit/Model';
import { sum } from '@/kit/money';
import type { ManualEntryRow, StockTypeSelection } from '../contract';

/** Parts without a barcode that go out with scanned goods. */
export class ChosenParts extends Model {
  data: ManualEntryRow[] = [];
  /** The trip that they are left over from: the goods were booked, and they were not. */
  private trip?: StockTypeSelection;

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

  /** The vehicle that they still have to be booked with. */
  get vehicle() {
    return this.trip?.vehicle;
  }

  get isLeftOver() {
    return Boolean(this.trip);
  }

  /** What is no whole number counts as none. */
  amountOf = (part: ManualEntryRow) => parseInt(String(part[this.amountField]), 10) || 0;

  set(parts: ManualEntryRow[]) {
    this.data = parts;
    this.trip = undefined;
    this.changed();
  }

  change(index: number, changes: object) {
    this.data = this.data.map((part, place) => (place === index ? { ...part, ...changes } : part));
    this.changed();
  }

  changeAmount = (index: number, amount: number) => this.change(index, { [this.amountField]: amount });

  remove(index: number) {
    this.data = this.data.filter((_, place) => place !== index);
    if (!this.data.length) this.trip = undefined;
    this.changed();
  }

  /** What they are booked under: the vehicle is that of their first try. */
  underTheirTrip(selection: StockTypeSelection): StockTypeSelection {
    const { car_number_add, vehicle, car_number, driver } = selection;
    this.trip ??= { car_number_add, vehicle, car_number, driver };
    return { ...selection, ...this.trip };
  }
}
