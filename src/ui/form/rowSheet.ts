import type { AnyRow, RowOf } from './rows';

type Values = Record<string, any>;

/** What rows are filled in on: the form itself, or one line of a group. */
export interface RowSheet {
  readonly rows: AnyRow[];
  readonly values: Values;
  /** See `Form.set`. */
  set(changes: Values, follows?: Values): void;
}

type LinesRow = RowOf<'lines'>;

export const linesOf = ({ values }: RowSheet, { field, line }: LinesRow): Values[] =>
  values[field]?.length ? values[field] : [line];

/** One line of a group. It reads the sheet around it whenever it is asked, as does everything that keeps it. */
export const lineSheet = (around: RowSheet, row: LinesRow, position: number): RowSheet => ({
  get values() {
    return linesOf(around, row)[position] ?? row.line;
  },
  get rows() {
    const rows = row.rows(this.values, position) as AnyRow[];
    return row.locked ? rows.map((inner) => ({ ...inner, locked: row.locked })) : rows;
  },
  set: (changes, follows) =>
    around.set({
      [row.field]: linesOf(around, row).map((line, index) =>
        index === position ? { ...line, ...follows, ...changes } : line,
      ),
    }),
});

/** A row where it stands. */
export interface Place {
  row: AnyRow;
  sheet: RowSheet;
  /** Tells it from all other rows of the form, and stays the same while others come and go. */
  path: string;
}

/** What a row fills. */
export const fieldsOf = (row: AnyRow): string[] => ('field' in row && row.field ? [row.field].flat() : []);

const pathOf = (row: AnyRow, index: number) =>
  [row.kind, ...(fieldsOf(row).length ? fieldsOf(row) : [index])].join(' ');

export const placesOn = (sheet: RowSheet, around = ''): Place[] =>
  sheet.rows
    .map((row, index) => ({ row, sheet, path: `${around}/${pathOf(row, index)}` }))
    .filter(({ row }) => row.shown !== false);

/** Every row that is shown, those of groups included, from top to bottom. */
export const allPlaces = (sheet: RowSheet, around = ''): Place[] =>
  placesOn(sheet, around).flatMap((place) => {
    const { row, path } = place;
    if (row.kind !== 'lines') return [place];
    // Nobody has to fill in the empty line of a group that may stay empty.
    const lines = row.required === false ? (sheet.values[row.field] ?? []) : linesOf(sheet, row);
    return [
      place,
      ...lines.flatMap((_: unknown, position: number) =>
        allPlaces(lineSheet(sheet, row, position), `${path}/${position}`),
      ),
    ];
  });

/**
 * The values as they are sent, with what is worked out from them, and without those of hidden rows unless the receiver
 * wants whole records. What has no row at all, such as an id, stays.
 */
export function sentValues(sheet: RowSheet, whole = false): Values {
  const { rows, values } = sheet;
  const shown = rows.filter((row) => whole || row.shown !== false);
  const kept = new Set(shown.flatMap(fieldsOf));
  const sent = { ...values };
  for (const field of rows.flatMap(fieldsOf)) if (!kept.has(field)) delete sent[field];
  for (const row of shown) {
    if (row.kind === 'show' && row.field) sent[row.field] = String(row.text ?? '');
    if (row.kind === 'texts') sent[row.field] = values[row.field]?.filter((text: string) => text.trim());
    if (row.kind !== 'lines') continue;
    sent[row.field] = values[row.field]?.map((_: unknown, position: number) =>
      sentValues(lineSheet(sheet, row, position), whole),
    );
  }
  return sent;
}
