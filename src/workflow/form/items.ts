import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { FormItemType, type FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import type { FieldValues, ListBoxInfo, WorkflowFieldType, WorkflowTemplateField } from '../records';
import { orderLabel, orderTable } from '../orders/orderLine';

/** Stands for a value that is kept from this user. */
export const hidden = '已隐藏';

/** What a form draws of a template. */
export const isShown = ({ showOrHide }: WorkflowTemplateField) => showOrHide === 0 || showOrHide === 4;

/** What is posted without being shown has nobody else to fill it in. */
const takesDefault = (field: WorkflowTemplateField) => isShown(field) || field.showOrHide === 1;

/** A text in the place of options is what an empty field starts with; one with "YYYY" is the pattern of a date. */
export const defaultOf = ({ fieldOptionalValue: text }: WorkflowTemplateField) =>
  typeof text === 'string' && !text.includes('YYYY') ? text : '';

/** The fields that have no value yet but start with one. */
export const missingDefaults = (fields: WorkflowTemplateField[], values: FieldValues) =>
  fields
    .filter((field) => takesDefault(field) && defaultOf(field) && !isDataValid(values[field.showColumn]))
    .map((field) => ({ key: field.showColumn, text: defaultOf(field) }));

/** What is special about the item of a field. */
type ItemRule = (item: FormItem, field: WorkflowTemplateField) => Partial<FormItem>;

export interface ItemRules {
  /** By `fieldLabel`. They come first. */
  fields: Record<string, ItemRule>;
  /** By `fieldType`. A field without a rule is a line that acts on a press. */
  types: Partial<Record<WorkflowFieldType, ItemRule>>;
}

/** How long a text can be where its field doesn't say, is up to the form. */
const typed =
  (settings: Partial<FormItem> = {}, longest?: number): ItemRule =>
  (_, { fieldMaxLen, textTips, fieldName }) => ({
    edit: true,
    showType: 'input',
    maxLength: fieldMaxLen || longest,
    placeholder: textTips || `请输入${fieldName}`,
    ...settings,
  });
const number = typed({ keyboardType: 'numeric' }, 64);

/** Where a telephone number has room for a mobile one alone, a copied one must not be cut. */
const text: ItemRule = (item, field) => {
  const isMobile = Number(field.fieldMaxLen) === 11 && /电话|手机/.test(field.fieldName ?? '');
  return typed(isMobile ? { keyboardType: 'phone-pad' } : {})(item, field);
};
const textArea = typed({ type: FormItemType.textArea });
const chips: ItemRule = () => ({ type: FormItemType.chips });
const select: ItemRule = () => ({ type: FormItemType.select });

/** A step without nodes or people to choose from is no question to the user. */
const step: ItemRule = ({ data }) => ({
  type: FormItemType.select,
  ...(!isDataValid(data) && { showOrHide: 1, notRequired: true }),
});

/** Rows without orders hold an empty table of them. */
const orders: ItemRule = () => ({ type: FormItemType.orders, initValue: orderTable([]) });

/** One video, which is shown at once. */
const video: ItemRule = () => ({ type: FormItemType.files, mideaType: 'video', maxLength: 1 });

export const filesUpTo =
  (most: number, settings: Partial<FormItem> = {}): ItemRule =>
  (_, { fieldMaxLen, fieldName }) => ({
    type: FormItemType.files,
    maxLength: fieldMaxLen || most,
    placeholder: `请上传${fieldName}`,
    ...settings,
  });

/** What the engine makes of a field. A process adds rules of its own, or makes others of these. */
export const itemRules = {
  fields: {
    wf_trans_check_next: step,
    wf_trans_check_user: step,
    [orderLabel]: orders,
    wf_evidence_video: video,
    wf_problem_video: video,
    wf_trans_curcc_user: () => ({ type: FormItemType.multiSelect, labelName: 'username' }),
  },
  types: {
    float: number,
    number,
    text,
    longText: textArea,
    multilineText: textArea,
    select,
    radio: chips,
    radioComb: chips,
    address: () => ({ type: FormItemType.address }),
    dateRange: () => ({ type: FormItemType.dateRange }),
    file: filesUpTo(5),
    grid: ({ onclick }, { gridIconMap }) => ({ type: FormItemType.grid, gridIconMap, onPress: onclick }),
    selectComb: (_, { fieldName }) => ({
      type: FormItemType.inputSelect,
      placeholder: `请选择或输入${fieldName}`,
    }),
  },
} satisfies ItemRules;

/** The item of a field before its rule. */
export function startItem(field: WorkflowTemplateField, content: unknown): FormItem {
  const { showColumn, fieldLabel, fieldType, showOrHide, showContent, onlyRead, itemValue, url } = field;
  const labelName = field.labelName || 'text';
  return {
    type: FormItemType.line,
    blockTitle: field.dataBlock ?? '',
    title: field.fieldName ?? '',
    subTitle: field.textTips ?? '',
    content,
    placeholder: `请选择${field.fieldName || field.dataBlock}`,
    showType: 'onPress',
    isHasRightIcon: true,
    notRequired: Number(field.mustHaveValue) !== 1,
    value: chosenText(content, labelName),
    data: field.fieldOptionalValue,
    labelName,
    postLabel: showColumn,
    fieldLabel,
    fieldType,
    showOrHide,
    showContent,
    onlyRead,
    itemValue,
    url,
    tokenHeader: true,
    itemStyle: { minWidth: 50 },
  };
}

interface BoxHost {
  listBoxInfo: ListBoxInfo;
  buildColumn(field: WorkflowTemplateField): FormItem | undefined;
  onPress(key: string, fieldType: string | undefined, row: FieldValues, item: FormItem, given: unknown): void;
}

/** A list box over the rows that the form keeps for it. It starts with an empty one. */
export function fillListBox(item: FormItem, field: WorkflowTemplateField, host: BoxHost) {
  const rows = (host.listBoxInfo[field.showColumn] ??= []);
  if (!rows.length && !field.notInitDefault) rows.push({});
  const listFiled = listOf<WorkflowTemplateField>(field.fieldOptionalValue).flatMap((column) => {
    const part = host.buildColumn(column);
    if (!part) return [];
    part.onPressListBox = (pressed, row, _rows, _value, given) =>
      host.onPress(column.showColumn, column.fieldType, row, pressed, given);
    return [part];
  });
  Object.assign(item, { type: FormItemType.listBox, content: rows, listFiled });
}

/** Gives an item what its field asks for. A value that is kept from the user is a mere line. */
export function applyRules(item: FormItem, field: WorkflowTemplateField, rules: ItemRules) {
  const { fields, types } = rules;
  const rule = fields[field.fieldLabel ?? ''] ?? types[field.fieldType as WorkflowFieldType];
  if (field.showContent !== 0) Object.assign(item, rule?.(item, field));
  else if (!isDataValid(item.content)) item.content = hidden;
}

export const isReadOnly = ({ onlyRead, showContent }: WorkflowTemplateField) =>
  onlyRead === 1 || showContent === 0;

export const lockItem = (item: FormItem, placeholder?: string) =>
  Object.assign(item, { disabled: true, edit: false, notRequired: true, placeholder });
