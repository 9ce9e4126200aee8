import { isDataValid } from '@/base/isDataValid';
import { isSuchNumber } from './numbers';
import type { RowOf, ValueRow } from './rows';
import { allPlaces, type Place, type RowSheet } from './rowSheet';
import { hintOf, textOf } from './texts';

type Values = Record<string, any>;

/** Blanks are no text, and a record that holds nothing is none. */
export function hasValue(value: unknown): boolean {
  if (Array.isArray(value)) return value.some((item) => typeof item !== 'string' || item.trim());
  if (typeof value === 'string') return isDataValid(value.trim());
  if (typeof value === 'object' && value !== null) return Object.values(value).some(isDataValid);
  return isDataValid(value);
}

function isFilled(row: ValueRow, values: Values) {
  if (row.filled !== undefined) return row.filled;
  if (row.kind === 'lines') return true;
  // Some provinces have no cities below them.
  if (row.kind === 'region') return hasValue(values[row.field[0]!]);
  // The id of an option that is offered no more reads as nothing, so it must not go out.
  if (row.kind === 'choice' && row.options?.length && !textOf(row, values)) return false;
  return [row.field].flat().every((field) => hasValue(values[field]));
}

/** What is locked for good can't be filled in either, and a switch always is. */
export const isRequired = ({ kind, required = true, locked }: ValueRow) =>
  required && locked !== true && kind !== 'switch';

function missing({ row, sheet }: Place) {
  if (row.kind === 'own') return row.missing;
  if (row.kind === 'show' || row.kind === 'heading') return '';
  return isRequired(row) && !isFilled(row, sheet.values) && (row.missing ?? hintOf(row));
}

function wrongNumber(row: RowOf<'number'>, text: string) {
  const { title = '', min = -Infinity, max = Infinity } = row;
  if (!isSuchNumber(text, row)) return `输入的${title}不符合规范！`;
  if (Number(text) >= min && Number(text) <= max) return '';
  if (max === Infinity) return `${title}不能小于${min}`;
  if (min === -Infinity) return `${title}不能大于${max}`;
  return `${title}必须在${min}至${max}范围内`;
}

function wrong({ row, sheet: { values } }: Place) {
  if (row.kind === 'own' || row.kind === 'show' || row.kind === 'heading') return '';
  if (row.locked === true || ![row.field].flat().some((field) => hasValue(values[field]))) return '';
  return row.wrong || (row.kind === 'number' && wrongNumber(row, String(values[row.field])));
}

/** The first thing that is missing or, when nothing is, the first that is wrong; or the one that is `told` so. */
export function problemOn(sheet: RowSheet, told?: string) {
  const places = allPlaces(sheet);
  for (const problemOf of [missing, wrong]) {
    for (const place of places) {
      const text = problemOf(place);
      if (text && text === (told ?? text)) return { text, path: place.path };
    }
  }
  return undefined;
}
