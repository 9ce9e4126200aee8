import type { Pending } from '@/base/outcome';
import { isDataValid } from '@/base/isDataValid';
import { Choice } from '@/kit/Choice';
import { ListScreen } from '@/ui/screen/ListScreen';
import { wishOf, type EditedField } from './EditedCard';

/** A text of blanks is none. */
const isEmpty = (value: unknown) => !isDataValid(typeof value === 'string' ? value.trim() : value);

/** Records that the user completes where they stand. Each is open until it has been saved, whatever is loaded anew. */
export abstract class EditedList<Row extends object, Params extends object = {}> extends ListScreen<
  Row,
  Params
> {
  protected abstract readonly fields: EditedField<Row>[];
  protected abstract keyOf(row: Row): string | number;
  protected abstract save(row: Row): Pending<unknown>;

  /** The open ones are those that it has picked. */
  protected readonly edits = this.uses(new Choice<Row, Row>((row) => this.keyOf(row)));

  /** The row as it is filled in, or as the server has it. */
  protected shownRow = (row: Row): Row => (this.edits.has(row) ? this.edits.edited(row) : row);

  protected missingIn(row: Row) {
    return this.fields.find(({ field, optional }) => !optional && isEmpty(row[field]));
  }

  protected changeValue = (row: Row, field: keyof Row, value: unknown) =>
    this.edits.edit(row, { [field]: value } as Partial<Row>);

  private openRow(row: Row) {
    // An earlier edit must not come back over what the server has by now.
    const values = Object.fromEntries(this.fields.map(({ field }) => [field, row[field]]));
    this.edits.edit(row, values as Partial<Row>);
    this.edits.markSent([row]);
    this.edits.set(row, true);
  }

  /** The server has it. */
  protected closeRow(saved: Row) {
    this.edits.markSent([saved]);
    this.edits.set(saved, false);
    const key = this.keyOf(saved);
    this.list.update((rows) => rows.map((row) => (this.keyOf(row) === key ? saved : row)));
  }

  /** Opens a row, or saves it. */
  protected toSave = (row: Row) => {
    if (!this.edits.has(row)) return this.openRow(row);
    const edited = this.edits.edited(row);
    const missing = this.missingIn(edited);
    void this.run({
      check: () => missing && wishOf(missing),
      wait: '保存中',
      send: () => this.save(edited),
      done: '操作成功',
      failed: (text) => text || '操作失败',
      then: () => {
        this.closeRow(edited);
        return this.saved();
      },
    });
  };

  protected saved(): unknown {
    return this.refreshData();
  }
}
