import { sum } from './money';
import { Model } from './Model';

/**
 * What the user ticked and edited in a list, kept by key apart from the server's rows: reloads, searches and
 * further pages lose nothing of it.
 */
export class Choice<Row, Edit extends object = {}> extends Model {
  private readonly picked = new Map<string, Row>();
  private readonly edits = new Map<string, Partial<Edit>>();

  constructor(private readonly keyOf: (row: Row) => string | number) {
    super();
  }

  get count() {
    return this.picked.size;
  }

  /** The picked rows with their edits, in the order of picking. */
  get rows(): (Row & Partial<Edit>)[] {
    return [...this.picked.values()].map((row) => this.edited(row));
  }

  has = (row: Row) => this.picked.has(this.key(row));

  toggle = (row: Row) => this.set(row, !this.has(row));

  set(row: Row, chosen: boolean) {
    if (chosen) this.picked.set(this.key(row), row);
    else this.picked.delete(this.key(row));
    this.changed();
  }

  /** Whether every one of these rows is picked; none of no rows is. */
  hasAll = (rows: Row[]) => rows.length > 0 && rows.every(this.has);

  toggleAll(rows: Row[]) {
    const chosen = !this.hasAll(rows);
    for (const row of rows) {
      if (chosen) this.picked.set(this.key(row), row);
      else this.picked.delete(this.key(row));
    }
    this.changed();
  }

  clear() {
    this.picked.clear();
    this.edits.clear();
    this.changed();
  }

  edit(row: Row, changes: Partial<Edit>) {
    this.edits.set(this.key(row), { ...this.edits.get(this.key(row)), ...changes });
    this.changed();
  }

  /** The row as the user sees it. */
  edited = (row: Row): Row & Partial<Edit> =>
    ({ ...row, ...this.edits.get(this.key(row)) }) as Row & Partial<Edit>;

  sum = (valueOf: (row: Row & Partial<Edit>) => unknown) => sum(this.rows.map(valueOf));

  /** Takes over fresh copies of the server's rows; a whole list also tells which picks are gone. */
  refresh(rows: Row[], whole = false) {
    const fresh = new Map(rows.map((row) => [this.key(row), row]));
    for (const key of [...this.picked.keys()]) {
      const row = fresh.get(key);
      if (row) this.picked.set(key, row);
      else if (whole) {
        this.picked.delete(key);
        this.edits.delete(key);
      }
    }
    this.changed();
  }

  private key(row: Row) {
    return String(this.keyOf(row));
  }
}
