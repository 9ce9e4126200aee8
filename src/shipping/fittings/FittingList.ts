import { spendTap } from '@/base/taps';
import { notCleared, tellRefusal } from '@/base/tellRefusal';
import { Model } from '@/kit/Model';
import { sum } from '@/kit/money';
import type { FittingLine } from '../records';
import { FittingPlanCache } from './FittingPlanCache';

/** What a list is kept for when its plan has no number yet: a plan of fittings alone, or one of doors. */
export type ListKey = 'null' | 'doorOrderAdd' | (string & {});

/** Fittings that nobody went on with for so many days are forgotten. */
const keptDays = 60;

/** The fittings of a plan that is being made, the newest first. The phone keeps each change until they are submitted. */
export class FittingList extends Model {
  lines: FittingLine[] = [];
  private readonly cache = new FittingPlanCache();

  constructor(
    private readonly key: ListKey,
    private readonly takes: () => Promise<boolean>,
  ) {
    super();
  }

  override get sentFrom() {
    return `fittings of ${this.key}`;
  }

  /** How many kinds there are, and how many pieces. */
  get totals() {
    return {
      totalClass: new Set(this.lines.map(({ deliveryTypeName }) => deliveryTypeName)).size,
      totalNum: sum(this.lines.map(({ numbers }) => numbers)),
    };
  }

  /** What the user left here the last time, else what the plan has. */
  async begin(others: FittingLine[] = []) {
    void this.cache.deleteDataByDay(keptDays);
    const left = await this.cache.queryDataByPlanNumber(this.key, this.takes);
    this.show(left.length ? left : others);
  }

  add(line: FittingLine) {
    // Whoever taps twice would be told that it is in the list already.
    spendTap();
    this.take([line, ...this.lines]);
  }

  change(position: number, changes: Partial<FittingLine>) {
    this.take(this.lines.map((line, index) => (index === position ? { ...line, ...changes } : line)));
  }

  delRow(position: number) {
    // The next one moves under the finger.
    spendTap();
    this.take(this.lines.filter((_, index) => index !== position));
  }

  /** They are submitted. */
  clear = () => {
    void tellRefusal(this.cache.cleanDataByPlanNumber(this.key), notCleared);
    this.show([]);
  };

  private take(lines: FittingLine[]) {
    const base = String(lines[0]?.proBaseObj?.value ?? '');
    void tellRefusal(this.cache.updateData(this.key, base, lines));
    this.show(lines);
  }

  private show(lines: FittingLine[]) {
    this.lines = lines;
    this.changed();
  }
}
