import { isSame, namesOf } from './changes';
import { sum } from './money';
import { Model } from './Model';
import type { PagedList } from './PagedList';

/**
 * What the user ticked and edited in a list, kept by key apart from the server's rows: reloads, searches and
 * further pages lose nothing of it.
 */
export class Choice<Row, Edit extends object = {}> extends Model {
  protected readonly picked = new Map<string, Row>();
  private readonly edits = new Map<string, Partial<Edit>>();
  /** The rows that were edited since the server had them, with what stood in the edited fields before. */
  private readonly unsent = new Map<string, Partial<Edit>>();
  /** The user asked for all of them, and has taken none back since. */
  private wantsAll = false;

  constructor(
    private readonly keyOf: (row: Row) => string | number,
    /** Who takes back "全选" also unticks what a search has hidden. */
    private readonly endsWhole = false,
  ) {
    super();
  }

  get count() {
    return this.picked.size;
  }

  /** The picked rows with their edits, in the order of picking. */
  get rows(): (Row & Partial<Edit>)[] {
    return [...this.picked.values()].map((row) => this.edited(row));
  }

  has = (row: Row) => this.unitsOf(row).every((unit) => this.picked.has(this.key(unit)));

  toggle = (row: Row) => this.set(row, !this.has(row));

  set(row: Row, chosen: boolean) {
    if (chosen) this.add([row]);
    else this.remove([row]);
  }

  /** Whether every one of these rows is picked; none of no rows is. */
  hasAll = (rows: Row[]) => rows.length > 0 && rows.every(this.has);

  toggleAll(rows: Row[]) {
    if (this.hasAll(rows)) return this.remove(this.endsWhole ? [...this.picked.values()] : rows);
    this.wantsAll = true;
    this.add(rows);
  }

  /** What a tick on a row picks: the row itself, or what it consists of. */
  protected unitsOf(row: Row): Row[] {
    return [row];
  }

  protected add(rows: Row[]) {
    for (const unit of rows.flatMap((row) => this.unitsOf(row))) this.picked.set(this.key(unit), unit);
    this.changed();
  }

  protected remove(rows: Row[]) {
    if (rows.length) this.wantsAll = false;
    this.untick(rows);
  }

  /** Ends the picks of what others have taken. Who wants all still does. */
  untick(rows: Row[]) {
    for (const unit of rows.flatMap((row) => this.unitsOf(row))) this.picked.delete(this.key(unit));
    this.changed();
  }

  /**
   * Takes in the later pages of a list once "全选" has picked all rows before them: it means the whole list, which
   * rows ticked one by one never do. What is picked is as the list has it by now. To be said once, where the choice is
   * made.
   */
  follows(list: PagedList<Row, any>, mayPick: (row: Row) => boolean = () => true) {
    let { rows: before, page, turn } = list;
    list.subscribe(() => {
      const { rows } = list;
      // What belongs to the rows may still be on its way while the list begins its next page.
      if (rows === before) return;
      const isLaterPage = list.page > page && list.turn === turn;
      // Such a page may bring the rows before it anew, and others among them.
      const known = new Set(before.map((row) => this.key(row)));
      const isKnown = (row: Row) => known.has(this.key(row));
      const pickable = rows.filter(mayPick);
      this.wantsAll &&= this.hasAll(isLaterPage ? pickable.filter(isKnown) : pickable);
      ({ rows: before, page, turn } = list);
      this.refresh(rows);
      if (isLaterPage && this.wantsAll) this.add(pickable.filter((row) => !isKnown(row)));
    });
    return this;
  }

  /** Ticks alone are quickly set again, and what was changed back is as it was. */
  override get isUnsent() {
    return [...this.unsent].some(([key, before]) => {
      const now: Partial<Edit> = this.edits.get(key) ?? {};
      return namesOf(before).some((name) => name in now && !isSame(now[name], before[name]));
    });
  }

  /** The server has what was edited so far, or gave it itself: in all rows, or in these. */
  markSent(rows?: Row[]) {
    if (!rows) return this.unsent.clear();
    for (const row of rows) this.unsent.delete(this.key(row));
  }

  clear() {
    this.edits.clear();
    this.clearPicked();
  }

  /** Ends every pick; what was edited stays, though nobody will miss it. */
  clearPicked = () => {
    this.markSent();
    this.wantsAll = false;
    this.picked.clear();
    this.changed();
  };

  edit(row: Row, changes: Partial<Edit>) {
    const key = this.key(row);
    const seen: Partial<Edit> = this.edited(row);
    const before = Object.fromEntries(namesOf(changes).map((name) => [name, seen[name]]));
    this.unsent.set(key, { ...(before as Partial<Edit>), ...this.unsent.get(key) });
    this.edits.set(key, { ...this.edits.get(key), ...changes });
    this.changed();
  }

  /** Takes fields out of all edits, also of rows that aren't loaded. What it returns puts them back. */
  forget(...fields: (keyof Edit)[]) {
    const before = [...this.edits];
    const part = (edit: Partial<Edit>, isForgotten: boolean) =>
      Object.fromEntries(
        namesOf(edit).flatMap((name) => (fields.includes(name) === isForgotten ? [[name, edit[name]]] : [])),
      ) as Partial<Edit>;
    for (const [key, edit] of before) this.edits.set(key, part(edit, false));
    this.changed();
    return () => {
      for (const [key, edit] of before) this.edits.set(key, { ...part(edit, true), ...this.edits.get(key) });
      this.changed();
    };
  }

  /** The row as the user sees it. */
  edited = (row: Row) => {
    const edits = this.editsOf(row);
    return (edits ? { ...row, ...edits } : row) as Row & Partial<Edit>;
  };

  editsOf(row: Row) {
    return this.edits.get(this.key(row));
  }

  sum = (valueOf: (row: Row & Partial<Edit>) => unknown) => sum(this.rows.map(valueOf));

  /** Takes over fresh copies of the server's rows; a whole list also tells which picks are gone. */
  refresh(rows: Row[], whole = false) {
    const units = rows.flatMap((row) => this.unitsOf(row));
    const fresh = new Map(units.map((unit) => [this.key(unit), unit]));
    for (const key of [...this.picked.keys()]) {
      const row = fresh.get(key);
      if (row) this.picked.set(key, row);
      else if (whole) {
        this.picked.delete(key);
        this.edits.delete(key);
        this.unsent.delete(key);
      }
    }
    this.changed();
  }

  protected key(row: Row) {
    return String(this.keyOf(row));
  }
}
