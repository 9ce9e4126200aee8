import type { View } from 'react-native';
import { rememberSource } from '@/base/files/sources';
import { failure, success, type Outcome } from '@/base/outcome';
import { notStored, type Uploadable } from '@/base/tools/uploads';
import { Form } from '@/kit/Form';
import { mediaAddress, type MediaItem } from '../media/mediaItem';
import { finishedNumber } from './numbers';
import { hasValue, problemOn } from './problems';
import type { AnyRow, Row, RowOf } from './rows';
import { allPlaces, sentValues, type RowSheet } from './rowSheet';

/** What the user fills in, with the rows that ask for it. */
export class RowForm<Values extends object> extends Form<Values> {
  /** Where the rows stand on the screen, by their paths. */
  readonly views = new Map<string, View>();
  /** What the user was told last: the text of what holds up the form, as long as something does. */
  told = '';
  /** The server takes whole records: what is hidden is sent, too. */
  isWhole = false;

  /** Without their type: a form with more fields serves wherever one with some of them is asked for. */
  private readonly rowsOf: (values: any) => AnyRow[];

  constructor(start: Values, rows: (values: Values) => Row<Values>[]) {
    super(start);
    this.rowsOf = rows as (values: any) => AnyRow[];
  }

  get rows() {
    return this.rowsOf(this.values);
  }

  /** What of it is sent: all but what is hidden. */
  get sent() {
    return sentValues(this.sheet, this.isWhole) as Values;
  }

  /** The text of the first thing that is missing or wrong. */
  get problem() {
    return problemOn(this.sheet)?.text;
  }

  /** Keeps what the user is told, and gives the place of it on the screen. */
  tells(text = '') {
    this.told = text;
    this.changed();
    const found = text && problemOn(this.sheet, text);
    return found ? this.views.get(found.path) : undefined;
  }

  get sheet() {
    return this as unknown as RowSheet;
  }

  /** Blanks around a text don't belong to it, nor does the point of "12." to a number. */
  tidy() {
    for (const { row, sheet } of allPlaces(this.sheet)) {
      if (row.kind !== 'text' && row.kind !== 'texts' && row.kind !== 'number') continue;
      const text = sheet.values[row.field];
      if (row.kind === 'texts' && text?.some((one: string) => one !== one.trim())) {
        sheet.set({ [row.field]: text.map((one: string) => one.trim()) });
      }
      if (typeof text !== 'string') continue;
      const tidied = row.kind === 'number' ? finishedNumber(text) : text.trim();
      if (tidied !== text) sheet.set({ [row.field]: tidied });
    }
  }

  /** Brings its files to the server. Each that arrives is kept as such, so that another try sends only the rest. */
  async store(): Promise<Outcome<unknown>> {
    const files = allPlaces(this.sheet).flatMap(({ row, sheet }) =>
      row.kind === 'files' ? filesOf(row, sheet) : [],
    );
    const outcomes = await Promise.all(files.map((file) => file()));
    return outcomes.find((outcome) => !outcome.ok) ?? success(null);
  }
}

const filesOf = ({ field, store }: RowOf<'files'>, sheet: RowSheet) =>
  !store
    ? []
    : ((sheet.values[field] ?? []) as Uploadable[]).map((file, position) => async () => {
        const stored = await store(file, position);
        if (stored.ok && !hasValue(stored.data)) return failure(notStored);
        if (stored.ok && stored.data !== file) {
          rememberSource(mediaAddress(file as MediaItem), [mediaAddress(stored.data as MediaItem)]);
          const files: unknown[] = sheet.values[field];
          sheet.set({ [field]: files.map((other) => (other === file ? stored.data : other)) });
        }
        return stored;
      });
