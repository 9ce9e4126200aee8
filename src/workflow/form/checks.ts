import { isDataValid } from '@/base/isDataValid';
import { Toast } from '@/ui/Toast';
import {
  FormItemType,
  type AddressValue,
  type CheckEntry,
  type CheckReport,
  type DateRangeValue,
  type FormItem,
} from '../fields/FormItem';
import { isHidden, itemInRow } from '../fields/hiding';
import { isDrawn } from '../fields/listBox';
import { isRecord } from '../fields/shownValue';
import { isTypedNumber } from '../fields/typedText';
import type { Choice, FieldValues, ListBoxValue } from '../records';

/** Tells the user what is wrong. */
function refuse(text: string) {
  Toast.show(text);
  return false;
}

/** Blanks are no text. */
const isFilled = (value: unknown) => isDataValid(typeof value === 'string' ? value.trim() : value);

/** How many ends a period has; undefined for any other value. */
function endsOf({ type }: FormItem, value: unknown) {
  if (type !== FormItemType.dateRange || !isRecord(value)) return undefined;
  const { startDate, endDate }: DateRangeValue = value;
  return [startDate, endDate].filter(isFilled).length;
}

/** Whether an item has a whole value: one end is no period. */
function isGiven(item: FormItem, value: unknown) {
  const ends = endsOf(item, value);
  return ends === undefined ? isFilled(value) : ends === 2;
}

/** Whether a value that was filled in is sound; in a list box, whose item is `box`, that of row `rowIndex`. */
export function checkFieldValue(item: FormItem, value: unknown, box?: FormItem, rowIndex = 0) {
  const { fieldType, postLabel, title = '' } = item;
  const { text, extra, province, detail, data }: Choice & AddressValue & Partial<ListBoxValue> = isRecord(
    value,
  )
    ? value
    : {};
  if (fieldType === 'radioComb' && extra && !isFilled(extra.value)) return refuse(`请输入${text}`);
  if (fieldType === 'address' && !isFilled(detail)) return item.notRequired || refuse('请输入地址详情');
  if (fieldType === 'address' && !isFilled(province)) return refuse(item.placeholder || `请选择${title}`);
  if (postLabel === 'lbOrder' && !item.notRequired && !isDataValid(data)) return refuse('请选择订单信息');
  if ((fieldType === 'float' || fieldType === 'number') && !isTypedNumber(value, item)) {
    return refuse(`输入的${box ? `${box.title}${rowIndex + 1}-` : ''}${title}不符合规范`);
  }
  return true;
}

const verbOf = ({ fieldType }: FormItem) =>
  fieldType === 'radio' || fieldType === 'select' ? '选择' : '输入';

/** What a test of its own says against a value; empty when it passes. */
function ownTest(item: FormItem, value: unknown, rows: FieldValues[], place: string, otherwise: string) {
  const report: CheckReport = { err: false, isSelect: false, title: '' };
  if (item.checkValue!(value, item, rows, report)) return '';
  return report.err ? `请${report.isSelect ? '选择' : '输入'}"${place}-${report.title}"选项` : otherwise;
}

/** What was typed must be right even where it may be left out. What the user can't change is not his to mend. */
function checkOptional(item: FormItem, value: unknown, box?: FormItem, rowIndex?: number) {
  if (item.disabled || !isFilled(value)) return true;
  if (endsOf(item, value) === 1) return refuse(item.placeholder || `请完善${item.title}选项`);
  return checkFieldValue(item, value, box, rowIndex);
}

/** Nobody can fill in a column that the form doesn't show. */
const isAsked = (column: FormItem) => column.showOrHide === undefined || isDrawn(column);

/** Told which item holds a form up; in a list box that of which row. */
type PointAt = (item: FormItem, row?: FieldValues) => void;

function checkCell(column: FormItem, box: FormItem, rows: FieldValues[], index: number) {
  const row = rows[index]!;
  const value = row[column.postLabel!];
  if (column.notRequired && column.type !== FormItemType.listBox) {
    return checkOptional(column, value, box, index);
  }
  const place = `${box.title}${index + 1}-${column.title}`;
  const missing = `请${verbOf(column)}"${place}"选项`;
  if (column.checkValue) {
    const problem = ownTest(column, row, rows, place, missing);
    return !problem || refuse(problem);
  }
  return isGiven(column, value) ? checkFieldValue(column, value, box, index) : refuse(missing);
}

function checkGrid({ title, blockTitle }: FormItem, entries: CheckEntry[]) {
  const open = entries.find(({ selected }) => selected !== 1 && selected !== 2);
  return !open || refuse(`请选择"${title || blockTitle}"中的第${open.id}选项`);
}

const checkRows = (box: FormItem, rows: FieldValues[], pointAt?: PointAt) =>
  (box.listFiled ?? []).filter(isAsked).every((column) =>
    rows.every((row, index) => {
      const item = itemInRow(column, row, rows);
      const isSound = !item || checkCell(item, box, rows, index);
      if (!isSound) pointAt?.(column, row);
      return isSound;
    }),
  );

function checkItem(item: FormItem): boolean {
  const { type, content, title = '', placeholder } = item;
  const isList = Array.isArray(content);
  if (item.notRequired) return checkOptional(item, content);
  if (type === FormItemType.grid && isList) return checkGrid(item, content);
  if (item.checkValue) {
    const problem = ownTest(item, content, [], title, placeholder || `请${verbOf(item)}"${title}"选项`);
    return !problem || refuse(problem);
  }
  return isGiven(item, content)
    ? checkFieldValue(item, content)
    : refuse(placeholder || `请完善${title}选项`);
}

/** Whether a form can be sent. The user is told the first thing that is missing or wrong. */
export function checkEmptyData(blocks?: FormItem[][], pointAt?: PointAt) {
  const isSound = (item: FormItem) => {
    const { type, content } = item;
    if (isHidden(item)) return true;
    if (type === FormItemType.listBox && Array.isArray(content)) return checkRows(item, content, pointAt);
    const passes = checkItem(item);
    if (!passes) pointAt?.(item);
    return passes;
  };
  return Array.isArray(blocks) && blocks.every((block) => Array.isArray(block) && block.every(isSound));
}
