/*
 * Feeds one form with 60 fields and a list box of 8 columns and 20 empty rows. All values live in
 * one state object keyed by postLabel. On each render item joins a field with its value and its
 * handlers, so every change rebuilds the data of the whole form.
 */
import { useState } from 'react';
import { FormItemType, WorkFlowFormView, type BoxRow, type FormItem } from '@/workflow/parts';

const types = [
  FormItemType.line,
  FormItemType.select,
  FormItemType.chips,
  FormItemType.textArea,
  FormItemType.dateRange,
  FormItemType.multiSelect,
];
const people = Array.from({ length: 300 }, (_, index) => ({ text: `经手人${index + 1}` }));
const rows: BoxRow[] = Array.from({ length: 20 }, () => ({}));

/**
 * Types repeat every six fields, so indexes 2, 8 and 14 are chips and get 3 people instead of 300.
 * Index 0 has the label 字段0 but the title 字段1.
 */
const fieldsOf = (count: number, prefix: string): FormItem[] =>
  Array.from({ length: count }, (_, index) => ({
    type: types[index % types.length]!,
    postLabel: `${prefix}${index}`,
    title: `${prefix}${index + 1}`,
    showOrHide: 0,
    edit: true,
    data: index % types.length === 2 ? people.slice(0, 3) : people,
  }));

/** As many fields as a process ever had: typing has to stay quick. */
export default function LongFormSection() {
  const [values, setValues] = useState<Record<string, any>>({});
  const item = (field: FormItem): FormItem => {
    // Updating from the previous object keeps the other fields when several changes land before a
    // render.
    const keep = (value: unknown) => setValues((all) => ({ ...all, [field.postLabel!]: value }));
    const content = values[field.postLabel!];
    return { ...field, content, value: content?.text, onChangeText: keep, onSelect: keep };
  };
  const listBox: FormItem = {
    type: FormItemType.listBox,
    fieldType: 'listBox',
    blockTitle: '明细',
    showOrHide: 0,
    content: rows,
    listFiled: fieldsOf(8, '列').map(item),
  };
  return <WorkFlowFormView data={[fieldsOf(60, '字段').map(item), [listBox]]} />;
}
