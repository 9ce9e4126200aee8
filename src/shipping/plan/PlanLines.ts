import { Model } from '@/kit/Model';
import type { PlanLine } from '../records';
import { calculateTotalSum, formatResultItem, limitOf, withAmount } from '../kit/lines';

const holds = (line: PlanLine, key: string) =>
  Object.values(line).some(
    (value) => ['string', 'number'].includes(typeof value) && String(value).includes(key),
  );

/**
 * The lines of one plan, which the detail shows and the editor changes:
 *
 *     lines = this.uses(new PlanLines());
 *     this.lines.update(listOf(plan.detailsList));
 *     <PlanLineList orderData={this.lines} … />
 */
export class PlanLines extends Model {
  rows: PlanLine[] = [];
  /** The text by which they are filtered. */
  key = '';
  /** The places of the lines that a filter lets through. They stay in sight while they are edited. */
  private found?: number[];

  /** Other lines take the place of these, and all of them are shown. */
  update(lines: PlanLine[]) {
    this.rows = lines.map(withAmount);
    this.show();
  }

  /** Shows the lines that hold the text anywhere; all of them for an empty one. */
  doFilter(key: string) {
    const wanted = key.trim();
    const places = this.rows.map((_, place) => place);
    this.show(wanted ? places.filter((place) => holds(this.rows[place]!, wanted)) : undefined, key);
  }

  /** What is shown, with the place of each among all lines. */
  get shown() {
    const places = this.found ?? this.rows.map((_, place) => place);
    return places.map((place) => ({ place, line: this.rows[place]! }));
  }

  /** Of all lines, whatever is shown. */
  getSomeNum = () => calculateTotalSum(this.rows, 'amount');

  /** All lines as they are submitted. Only the price of a new one is still to be tested. */
  getSubmitData = () =>
    this.rows.map((line) => {
      // Once it is saved, a line is no longer new.
      const { originSettlementPrice, isNewAdd, ...rest } = formatResultItem(line, 'amount');
      return isNewAdd ? { ...rest, originSettlementPrice } : rest;
    });

  change = (place: number, changes: Partial<PlanLine>) => {
    this.rows = this.rows.map((line, index) => (index === place ? { ...line, ...changes } : line));
    this.changed();
  };

  setAmount = (place: number, count: number) => {
    this.change(place, { amount: Math.min(count, limitOf(this.rows[place]!)) });
  };

  /** The kit that the line belongs to no longer costs what it did. */
  setPrice = (place: number, settlementPrice: number | string, settlementPriceRemark: string) => {
    const { orderNo, orderItem, motherOebLot } = this.rows[place]!;
    const isOfKit = (line: PlanLine) =>
      line.orderNo === orderNo && line.orderItem === orderItem && line.motherOebLot === motherOebLot;
    this.rows = this.rows.map((line) =>
      isOfKit(line) ? { ...line, motherSettlementPrice: undefined } : line,
    );
    this.change(place, { settlementPrice, settlementPriceRemark });
  };

  remove = (place: number) => {
    this.rows = this.rows.filter((_, index) => index !== place);
    this.show();
  };

  private show(found?: number[], key = '') {
    this.found = found;
    this.key = key;
    this.changed();
  }
}
