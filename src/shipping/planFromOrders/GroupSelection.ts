import { wholeNumber } from '@/kit/money';
import type { PagedList } from '@/kit/PagedList';
import { calculateTotalSum } from '../kit/lines';
import { PlanSelection } from '../kit/PlanSelection';
import type { PlanLine } from '../records';

/** An order that can be shipped, or the part of one that belongs to one `field`. */
export interface OrderGroup extends PlanLine {
  fieldType?: string | null;
  /** How many lines it has. */
  totalItem?: number | string | null;
  totalFee?: number | string | null;
  customerName?: string | null;
}

const groupKey = ({ orderNo, field }: PlanLine) => `${orderNo}-${field ?? ''}`;

/** Only a line has a work order. */
const isGroup = ({ oebLot }: PlanLine) => oebLot === undefined;

/**
 * The lines chosen for a plan, by the groups that they belong to. A group is picked as all of its lines; they are
 * loaded when somebody wants to see them, or to pick them all.
 */
export class GroupSelection extends PlanSelection {
  private readonly lines = new Map<string, PlanLine[]>();
  /** The groups whose lines came since the list began anew. */
  private readonly fresh = new Set<string>();

  /** `load` brings the lines of groups through `take`; false when it couldn't. */
  constructor(private readonly load: (groups: OrderGroup[]) => Promise<boolean>) {
    super({ key: ({ orderNo, field, orderItem, oebLot }) => [orderNo, field, orderItem, oebLot].join('-') });
  }

  linesOf = (group: OrderGroup) => this.lines.get(groupKey(group)) ?? [];

  /** It may be picked: it has lines, as far as anybody knows. */
  hasItems = (group: OrderGroup) =>
    wholeNumber(group.totalItem) > 0 && (!this.fresh.has(groupKey(group)) || this.linesOf(group).length > 0);

  /** Of all its lines, once the user gave one of them another price or quantity. */
  feeOf(group: OrderGroup) {
    const units = this.unitsOf(group);
    const isEdited = units.some((unit) => this.editsOf(unit));
    return isEdited ? calculateTotalSum(units.map(this.edited)).totalGoodsFee : group.totalFee;
  }

  /** Sees to it that the lines of a group are there. Where none came it asks again. */
  async bring(group: OrderGroup) {
    const isThere = this.fresh.has(groupKey(group)) && this.linesOf(group).length > 0;
    return isThere || this.load([group]);
  }

  /** Lines that came for these groups. What is no longer among them can't be shipped any more. */
  take(groups: OrderGroup[], lines: PlanLine[]) {
    for (const group of groups) {
      const key = groupKey(group);
      const before = this.unitsOf(group);
      this.lines.set(
        key,
        lines.filter((line) => groupKey(line) === key),
      );
      this.fresh.add(key);
      const now = new Set(this.unitsOf(group).map((unit) => this.key(unit)));
      super.remove(before.filter((unit) => !now.has(this.key(unit))));
      this.refresh([group]);
    }
  }

  /** Lets the lines load again wherever the list begins anew. */
  renewsWith(list: PagedList<OrderGroup, any>) {
    let { turn } = list;
    list.subscribe(() => {
      if (list.turn !== turn) this.fresh.clear();
      ({ turn } = list);
    });
    return this;
  }

  override has = (row: PlanLine) => {
    const units = this.unitsOf(row);
    return units.length > 0 && units.every((unit) => this.picked.has(this.key(unit)));
  };

  override clear() {
    this.fresh.clear();
    super.clear();
  }

  protected override unitsOf(row: PlanLine): PlanLine[] {
    return isGroup(row) ? this.linesOf(row).flatMap((line) => super.unitsOf(line)) : super.unitsOf(row);
  }

  protected override add(rows: PlanLine[]) {
    const later = rows.filter((row) => isGroup(row) && !this.fresh.has(groupKey(row)));
    super.add(rows.filter((row) => !later.includes(row)));
    if (later.length) void this.load(later).then((loaded) => loaded && super.add(later));
  }
}
