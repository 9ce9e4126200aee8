import { isDataValid } from '@/base/isDataValid';
import { initialsOf } from './initials';

/** Of the list, in which a tap on a letter must find its place without laying out the rows before it. */
export const heights = { row: 40, header: 22 };
export const letters = ['#', ...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

export interface Entry<Row> {
  row: Row;
  name: string;
  /** Stands behind the name, and is searched as well. */
  note: string;
  initials: string;
  letter: string;
  /** Begins the group of its letter. */
  isFirst: boolean;
  /** How far below the top of the list it begins, with the header of its group. */
  offset: number;
}

export const heightOf = ({ isFirst }: Pick<Entry<unknown>, 'isFirst'>) =>
  heights.row + (isFirst ? heights.header : 0);

const textOf = (value: unknown) => (isDataValid(value) ? String(value) : '');

/** The rows by the letter of their names, those without one first. */
export function indexRows<Row extends object>(rows: Row[], label: keyof Row, subLabel?: keyof Row) {
  const isPerson = subLabel !== undefined;
  const entries = rows.map((row): Entry<Row> => {
    const name = textOf(row[label]);
    const initials = initialsOf(name, isPerson);
    const letter = letters.includes(initials.charAt(0)) ? initials.charAt(0) : '#';
    return {
      row,
      name,
      note: subLabel ? textOf(row[subLabel]) : '',
      initials,
      letter,
      isFirst: false,
      offset: 0,
    };
  });
  entries.sort((a, b) => letters.indexOf(a.letter) - letters.indexOf(b.letter));
  let offset = 0;
  entries.forEach((entry, index) => {
    entry.isFirst = entry.letter !== entries[index - 1]?.letter;
    entry.offset = offset;
    offset += heightOf(entry);
  });
  return entries;
}

/** Where the rows of a letter begin; those of the next one, where it has none. */
export function offsetOf(entries: Entry<unknown>[], letter: string) {
  const place = letters.indexOf(letter);
  const first = entries.find((entry) => letters.indexOf(entry.letter) >= place);
  const last = entries.at(-1);
  return first?.offset ?? (last ? last.offset + heightOf(last) : 0);
}

/** Latin letters look for initials, and anything else for itself. */
const asInitials = (search: string) => (/^[a-z]+$/i.test(search) ? search.toUpperCase() : '');

export function searchEntries<Row>(entries: Entry<Row>[], search: string) {
  const wanted = asInitials(search);
  return entries.filter(({ name, note, initials }) =>
    wanted && name ? initials.includes(wanted) : name.includes(search) || note.includes(search),
  );
}

export interface Piece {
  text: string;
  /** It is what was searched for. */
  isHint: boolean;
}

/** A text in pieces, so that what was found in it can be shown. Without `initials` it was searched for itself alone. */
export function piecesOf(text: string, search: string, initials = ''): Piece[] {
  const wanted = asInitials(search);
  const characters = [...text];
  const found = wanted ? initials.indexOf(wanted) : text.indexOf(search);
  if (found < 0 || !search) return text ? [{ text, isHint: false }] : [];
  const start = wanted ? found : [...text.slice(0, found)].length;
  const end = start + [...search].length;
  const piece = (from: number, to?: number) => {
    const part = characters.slice(from, to).join('');
    return { text: part, isHint: wanted ? initials.slice(from, to) === wanted : part === search };
  };
  return [piece(0, start), piece(start, end), piece(end)].filter((one) => one.text);
}
