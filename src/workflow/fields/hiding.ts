import type { BoxRow, FieldValues, ListBoxInfo } from '../records';
import { FormItemType, type FormItem } from './FormItem';
import { copyForRow, takeValue } from './listBox';

/** Whether the rules leave an item of a form out. They may change it by the way. */
export const isHidden = (item: FormItem) => Boolean(item.checkIsHidden?.(undefined, item));

/**
 * The item of a column as a row has it: with its value, and whatever the rules say for this row. Undefined where they
 * leave it out. `prepare` comes before them.
 */
export function itemInRow(
  column: FormItem,
  row: BoxRow,
  rows: BoxRow[],
  prepare?: (item: FormItem) => void,
): FormItem | undefined {
  const item = copyForRow(column);
  takeValue(item, row);
  prepare?.(item);
  if (item.checkIsHidden?.(row, item, rows)) return undefined;
  takeValue(item, row);
  return item;
}

const without = (values: FieldValues, keys: (string | undefined)[]) =>
  Object.fromEntries(Object.entries(values).filter(([key]) => !keys.includes(key)));

/** What was filled in, without the values of items that are hidden now. */
export function shownValues(blocks: FormItem[][], values: FieldValues, listBoxInfo: ListBoxInfo) {
  const hidden: (string | undefined)[] = [];
  const boxes = { ...listBoxInfo };
  for (const item of blocks.flat()) {
    const { type, postLabel = '', listFiled = [] } = item;
    if (isHidden(item)) hidden.push(postLabel);
    else if (type === FormItemType.listBox) {
      const rows = boxes[postLabel] ?? [];
      boxes[postLabel] = rows.map((row) =>
        without(
          row,
          listFiled.filter((column) => !itemInRow(column, row, rows)).map((column) => column.postLabel),
        ),
      );
    }
  }
  return { values: without(values, hidden), listBoxInfo: without(boxes, hidden) as ListBoxInfo };
}
