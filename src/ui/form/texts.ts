import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { optionText } from '@/kit/options';
import type { RowOf, ValueRow } from './rows';

type Values = Record<string, any>;

export const isTyped = ({ kind }: ValueRow) => kind === 'text' || kind === 'texts' || kind === 'number';

/** Stands in the place of a missing value. */
export function hintOf(row: ValueRow) {
  const { hint, kind, title = '' } = row;
  if (hint !== undefined) return hint;
  if (kind === 'choice' && row.free) return `请输入或选择${title}`;
  return `${isTyped(row) ? '请输入' : kind === 'files' ? '请上传' : '请选择'}${title}`;
}

function choiceText({ field, label, keeps, options, text }: RowOf<'choice'>, values: Values) {
  const value = values[field];
  if (keeps === undefined || keeps === label) return text ?? optionText(value, { label });
  const option = listOf(options).find((one: Values) => String(one[keeps]) === String(value));
  return option ? optionText(option, { label }) : (text ?? '');
}

/** What a row reads; empty where nothing is filled in. */
export function textOf(row: ValueRow, values: Values): string {
  if (row.kind === 'choice') return choiceText(row, values);
  if (row.kind === 'region') {
    return row.field
      .map((level) => values[level])
      .filter(isDataValid)
      .join(row.separator ?? '');
  }
  if (row.kind === 'period') {
    const ends = row.field.map((end) => values[end] ?? '');
    return ends.some(isDataValid) ? ends.join(' 至 ') + (row.tail ? ` ${row.tail}` : '') : '';
  }
  const value = values[row.field];
  switch (row.kind) {
    case 'texts':
      return (value ?? []).filter(isDataValid).join('、');
    case 'choices':
      return (value ?? []).map((item: any) => optionText(item, { label: row.label })).join('、');
    case 'switch':
      return value ? '是' : '否';
    case 'tree':
      return row.text ?? '';
    case 'pick':
      return row.text ?? optionText(value);
    case 'number':
      return isDataValid(value) ? `${value}${row.unit ?? ''}` : '';
    default:
      return String(value ?? '');
  }
}
