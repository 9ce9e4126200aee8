import { isDataValid } from '@/base/isDataValid';
import { Choice } from '@/kit/Choice';
import { money, wholeNumber } from '@/kit/money';
import type { PagedList } from '@/kit/PagedList';
import type { LineEdits, PlanLine } from '../records';
import {
  calculateParentPrice,
  calculateTotalSum,
  firstValid,
  limitOf,
  shownTotals,
  type QuantityField,
} from './lines';
import type { PartPrices } from './ShipPlanTools';

interface LineRules {
  /** Tells the lines apart, and the parts of their kits. */
  key(line: PlanLine): string;
  quantity?: QuantityField;
  /** The most that a line starts with; without it, all that may be shipped. */
  startsWith?: number;
  /** A kit always costs what its parts cost, whatever the server says. */
  sumsKits?: boolean;
  /** Borrowed stock: a kit travels whole, so that its parts go out in its number, and not every line has a price. */
  isBorrowed?: boolean;
}

export const isKit = ({ doorKitList }: PlanLine) => Boolean(doorKitList?.length);

const origin = ['orderNo', 'orderItem', 'field', 'baseName', 'productBaseName', 'proBaseName'];

/**
 * The lines that the user chooses for a plan, with the quantities, prices and requirements that he gives them. The
 * server's rows stay as they came, so that no reload, search or later page changes any of it:
 *
 *     selection = this.uses(new PlanSelection({ key: ({ orderNo, oebLot }) => `${orderNo}-${oebLot}` }));
 *     renderRow = (row: PlanLine) => {
 *       const line = this.selection.edited(row);
 *       return <NumberStepper cishu={line.num} changedText={(num) => this.selection.edit(row, { num })} />;
 *     };
 *
 * Every line has its start values, drawn or not. A kit is picked, counted and handed on as its parts, which `edited`
 * leaves in its `doorKitList`. They are lines like others: `edit`, `set` and `has` take them, too.
 */
export class PlanSelection extends Choice<PlanLine, LineEdits> {
  readonly quantity: QuantityField;
  /** Lines that can neither be taken out nor changed. */
  private readonly kept = new Set<string>();

  constructor(private readonly rules: LineRules) {
    super(rules.key);
    this.quantity = rules.quantity ?? 'num';
  }

  /** How many lines are picked. A kit is one, however many of its parts are. */
  override get count() {
    const lines = [...this.picked.values()].map((line) => this.key(line.kit ?? line));
    return new Set(lines).size;
  }

  /** What is picked, kits as their parts, in the order of picking. */
  override get rows(): PlanLine[] {
    return super.rows.map(({ kit, ...line }: PlanLine) =>
      kit ? { ...line, motherSettlementPrice: this.edited(kit).settlementPrice } : line,
    );
  }

  /** For the bar at the foot of the screen, and for the editor. */
  get totals() {
    return shownTotals(calculateTotalSum(this.rows, this.quantity));
  }

  /** How much of these lines is picked: of a kit, of a group. */
  markOf(...lines: PlanLine[]): 'all' | 'some' | 'none' {
    if (this.hasAll(lines)) return 'all';
    return lines.flatMap((line) => this.unitsOf(line)).some(this.has) ? 'some' : 'none';
  }

  /** The line as the user sees it. */
  override edited = (line: PlanLine): PlanLine => {
    const noPrice = this.rules.isBorrowed ? undefined : '0';
    const settlementPrice = firstValid(line.settlementPrice, line.originPrice) ?? noPrice;
    const edits = this.editsOf(line);
    const count = edits?.[this.quantity];
    const seen: PlanLine = {
      ...line,
      [this.quantity]: line[this.quantity] ?? this.startOf(line),
      remark: line.remark ?? '',
      settlementPrice,
      // Its limit is tested only where the user changes it.
      originSettlementPrice: firstValid(line.originSettlementPrice) ?? settlementPrice,
      ...edits,
      // Less may be left by now than when the user chose.
      ...(count !== undefined && { [this.quantity]: this.limited(line, count) }),
    };
    if (!isKit(line)) return seen;
    const doorKitList = this.unitsOf(line).map(this.edited);
    const price = this.rules.sumsKits ? money(calculateParentPrice({ doorKitList })) : seen.settlementPrice;
    return { ...seen, doorKitList, settlementPrice: price };
  };

  /** Takes over what the user gives a line, at most what may be shipped of it. The parts of a kit follow. */
  override edit(line: PlanLine, changes: Partial<LineEdits>) {
    const count = changes[this.quantity];
    for (const one of isKit(line) ? [line, ...this.unitsOf(line)] : [line]) {
      const allowed = count !== undefined && { [this.quantity]: this.limited(one, count) };
      this.change(one, { ...changes, ...allowed });
    }
  }

  /**
   * Gives a line another price. Those of a kit's parts are asked for before, see `changesPrice`; after that of a single
   * part the kit costs what its parts cost.
   */
  setPrice(line: PlanLine, settlementPrice: number | string, remark: string, ofParts: PartPrices = {}) {
    this.change(line, { settlementPrice, settlementPriceRemark: remark });
    for (const part of isKit(line) ? this.unitsOf(line) : []) {
      const price = ofParts[part.oebLot ?? ''];
      this.change(part, {
        settlementPriceRemark: remark,
        ...(isDataValid(price) && { settlementPrice: price }),
      });
    }
    if (line.kit) {
      this.change(line.kit, { settlementPrice: money(calculateParentPrice(this.edited(line.kit))) });
    }
  }

  /**
   * Begins with the lines that a plan has. Those that were added just now may still be taken out and changed; the
   * others stay as they are.
   */
  begin(lines: PlanLine[]) {
    const given = [this.quantity, 'remark', 'settlementPrice', 'settlementPriceRemark', 'deliveryOrder'];
    for (const line of lines) {
      const valid = given.filter((name) => isDataValid(line[name])).map((name) => [name, line[name]]);
      super.edit(line, Object.fromEntries(valid));
      if (!line.isNewAdd) this.kept.add(this.key(line));
    }
    this.markSent();
    super.add(lines);
  }

  /** What is picked never exceeds what a reload of the list has found left. */
  override follows(list: PagedList<PlanLine, any>, mayPick?: (line: PlanLine) => boolean) {
    let { rows, count, turn } = list;
    list.subscribe(() => {
      if (list.turn === turn && !list.errorText) this.endTaken(rows, count, list);
      ({ rows, count, turn } = list);
    });
    return super.follows(list, mayPick);
  }

  /**
   * Nothing is left of a line that a reload leaves out, while it still has what stood behind it, or there are as many fewer
   * in all. Others may have moved on to the next page.
   */
  private endTaken(before: PlanLine[], total: number, { rows, count, hasMore }: PagedList<PlanLine, any>) {
    const now = new Set(rows.map((line) => this.key(line)));
    const isOut = (line: PlanLine) => !now.has(this.key(line));
    const out = before.filter(isOut);
    const mayHaveMoved = hasMore && total - count < out.length;
    const last = before.findLastIndex((line) => !isOut(line));
    const taken = mayHaveMoved ? before.slice(0, Math.max(last, 0)).filter(isOut) : out;
    if (taken.length) this.untick(taken);
  }

  /** Fresh copies of the server's rows. A line that the plan had already stays the plan's. */
  override refresh(rows: PlanLine[], whole = false) {
    super.refresh(
      rows.flatMap((row) => this.unitsOf(row)).filter((line) => !this.isKept(line)),
      whole,
    );
  }

  /** The plan had the line already. */
  isKept = (line: PlanLine) => this.kept.has(this.key(line));

  protected override unitsOf(line: PlanLine): PlanLine[] {
    if (!isKit(line)) return [line];
    return line.doorKitList!.map((part) => (part.kit ? part : this.partOf(line, part)));
  }

  protected override add(lines: PlanLine[]) {
    super.add(lines.flatMap((line) => this.unitsOf(line)).filter((line) => !this.isKept(line)));
  }

  override untick(lines: PlanLine[]) {
    super.untick(lines.flatMap((line) => this.unitsOf(line)).filter((line) => !this.isKept(line)));
  }

  private change(line: PlanLine, changes: Partial<LineEdits>) {
    if (!this.isKept(line)) super.edit(line, changes);
  }

  private limited(line: PlanLine, count: unknown) {
    return this.isKept(line) ? wholeNumber(count) : Math.min(wholeNumber(count), limitOf(line));
  }

  private startOf(line: PlanLine) {
    const most = Math.min(limitOf(line), this.rules.startsWith ?? Infinity);
    return most === Infinity ? 0 : most;
  }

  /** A part as a line of its own. Where it comes from it may leave to its kit. */
  private partOf(kit: PlanLine, part: PlanLine): PlanLine {
    const { deliveryNumber, settlementPriceRemark, [this.quantity]: count } = kit;
    const whole = this.rules.isBorrowed && { deliveryNumber, settlementPriceRemark, [this.quantity]: count };
    const own: PlanLine = { ...part, ...whole };
    return {
      ...own,
      ...Object.fromEntries(origin.map((name) => [name, own[name] ?? kit[name]])),
      [this.quantity]: own[this.quantity] ?? Math.min(this.startOf(own), limitOf(kit) || Infinity),
      motherOebLot: kit.oebLot,
      kit,
    };
  }
}
