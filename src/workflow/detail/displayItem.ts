import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { FormItemType, type AddressValue, type DateRangeValue, type FormItem } from '../fields/FormItem';
import { isRecord } from '../fields/shownValue';
import type { Choice, FieldValues, WorkflowTemplateField } from '../records';
import { addressText, choiceText, dateRangeText } from './valueTexts';

/** A field of the template with what a detail shows of it. */
export interface DisplayItem extends WorkflowTemplateField, Omit<FormItem, 'renderView'> {
  title: string;
  /** A text, the value of a list box, or files. */
  content: unknown;
  /** Draws the item in place of the look of its type. */
  renderView?(item: DisplayItem, detailData: FieldValues): ReactNode;
  labelWidth?: number;
  /** Its files can be brought to the phone. */
  canDownload?: boolean;
  /** With `newDataBlock`: the title of the new block. */
  cardTitle?: string;
  subBlockTitle?: string;
}

/** A card of a detail. */
export interface DetailBlock {
  blockTitle: string;
  /** The data block of its fields, or "listBox". */
  blockType: string;
  subBlockTitle?: string;
  views: DisplayItem[];
  style?: StyleProp<ViewStyle>;
  /** Whether the values of the application let it show. */
  showCondition?(form: FieldValues): boolean;
}

/** Whether a field has one of the `kinds` of `showOrHide`, or none at all. */
export const isShown = ({ showOrHide }: WorkflowTemplateField, kinds: readonly number[]) =>
  !isDataValid(showOrHide) || kinds.includes(Number(showOrHide));

function valueText(value: unknown, labelName?: string) {
  if (Array.isArray(value)) return value.map((option) => choiceText(option, labelName)).join(',');
  const { extra }: Choice = isRecord(value) ? value : {};
  return extra?.value || choiceText(value, labelName) || '';
}

function shown({ fieldType, labelName }: WorkflowTemplateField, value: unknown) {
  switch (fieldType) {
    case 'address':
      return { type: FormItemType.line, content: addressText((value ?? {}) as AddressValue) };
    case 'dateRange':
      return { type: FormItemType.line, content: dateRangeText((value ?? {}) as DateRangeValue) };
    case 'listBox':
      return { type: FormItemType.listBox, content: value };
    case 'attachment':
    case 'file':
      return { type: FormItemType.fileList, content: value, disabled: true };
    case 'grid':
      return { type: FormItemType.grid, content: value, disabled: true, notRequired: true };
    default:
      return { type: FormItemType.line, content: valueText(value, labelName) };
  }
}

/** What a detail shows of a field, where `values` are those of the application or of a row of a list box. */
export function displayItem(field: WorkflowTemplateField, values: FieldValues): DisplayItem {
  const value = values[field.showColumn];
  const item = { ...field, title: field.fieldName ?? '', hasBottomLine: false, canDownload: true };
  const look = shown(field, value);
  // Files that are kept from the user may come all the same. Only a text in their place is for him.
  const isForUser = look.type !== FormItemType.fileList || typeof value === 'string';
  const isHidden = field.showContent === 0 && !(isForUser && isDataValid(value));
  return { ...item, ...(isHidden ? { type: FormItemType.line, content: '已隐藏' } : look) };
}

/** The card that starts with an item. */
export function detailBlock(views: DisplayItem[]): DetailBlock {
  const { type, dataBlock, newDataBlock, cardTitle, subBlockTitle } = views[0]!;
  const block = isDataValid(dataBlock) ? dataBlock : '';
  const isListBox = type === FormItemType.listBox;
  return {
    blockTitle: newDataBlock && cardTitle ? cardTitle : isListBox ? '' : block,
    blockType: isListBox ? 'listBox' : block,
    subBlockTitle,
    views,
  };
}
