import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import type { FieldValues } from '../records';
import type { FormItem } from './FormItem';
import { chosenText } from './shownValue';

export const isDrawn = ({ showOrHide }: FormItem) => showOrHide === 0 || showOrHide === 4;

/** The value of an item as a row of a list box holds it. */
export function takeValue(item: FormItem, row: FieldValues) {
  item.content = item.postLabel === undefined ? undefined : row[item.postLabel];
  item.value = chosenText(item.content, item.labelName);
}

const isSetting = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** An item for one row, which may change it and its small settings. Its options, which may be many, are shared. */
export const copyForRow = (item: FormItem): FormItem =>
  Object.fromEntries(
    Object.entries(item).map(([name, value]) => [name, isSetting(value) ? { ...value } : value]),
  ) as FormItem;

/** Gives rows without a value what their items start with, also the posted ones that nobody sees. True when there was one. */
export function fillRows({ content, listFiled = [] }: FormItem) {
  const items = listFiled.filter(
    (item) => (isDrawn(item) || item.showOrHide === 1) && isDataValid(item.initValue),
  );
  let filled = false;
  for (const row of listOf<FieldValues>(content)) {
    for (const { postLabel = '', initValue } of items) {
      // A text that the user has emptied stays empty.
      if (row[postLabel] === '' || isDataValid(row[postLabel])) continue;
      row[postLabel] = initValue;
      filled = true;
    }
  }
  return filled;
}

const keys = new WeakMap<FieldValues, string>();
let count = 0;

/** Stays with a row when others above it go. */
export function rowKey(row: FieldValues) {
  const key = keys.get(row) ?? String(count++);
  keys.set(row, key);
  return key;
}
