import { isRecord } from '../fields/shownValue';
import type { WorkflowTemplateField } from '../records';
import { listOf, type ListBoxInfo } from './formData';
import { hidden } from './items';

type Values = Record<string, any>;

export interface RestoreOptions {
  /** Options that the field itself doesn't hold, such as what a search for the saved value finds. */
  optionsOf(field: WorkflowTemplateField, values: Values): Promise<unknown>;
  /** Where the value of a field is saved, if not under its own key. */
  keyOf?(field: WorkflowTemplateField, form: Values, source: Values): string | null | undefined;
  /** The rows of list boxes stay as they are. */
  keepRows?: boolean;
}

const isChoice = (value: unknown) => isRecord(value) && 'text' in value;

/** The saved values of an application, as a form of these fields edits them. */
export async function restoreForm(
  saved: Values = {},
  fields: WorkflowTemplateField[],
  { optionsOf, keyOf, keepRows }: RestoreOptions,
) {
  // The list behind this form shows the same records: nothing that is typed here may reach them.
  const source = structuredClone(saved);
  const form: Values = {};
  const listBoxInfo: ListBoxInfo = {};

  /** An option that was withdrawn can't be sent again. Only a whole list of options tells so. */
  const offered = async (field: WorkflowTemplateField, values: Values) => {
    // Where the user can type, the options are mere proposals.
    if (field.fieldType === 'selectComb') return () => true;
    const options = (await optionsOf(field, values)) ?? field.fieldOptionalValue;
    return (value: any) =>
      !isChoice(value) ||
      !Array.isArray(options) ||
      options.some((option) => (isRecord(option) ? option.text : option) === value.text);
  };

  const plain = (value: unknown) => {
    if (typeof value === 'number') return String(value);
    return isRecord(value) && !Object.keys(value).length ? undefined : value;
  };

  const restoreRow = async (savedRow: Values, columns: WorkflowTemplateField[]) => {
    const row: Values = {};
    for (const [key, value] of Object.entries(savedRow)) {
      if (isChoice(value) && !keepRows) {
        const column = columns.find(({ showColumn }) => showColumn === key);
        if (!column || !(await offered(column, savedRow))(value)) continue;
      }
      row[key] = plain(value);
    }
    return row;
  };

  for (const field of fields) {
    const { showColumn, fieldType, fieldOptionalValue } = field;
    const value = source[keyOf?.(field, form, source) ?? showColumn];
    if (fieldType === 'listBox') {
      const rows: Values[] = (listBoxInfo[showColumn] = []);
      for (const row of listOf(value?.data)) rows.push(await restoreRow(row, listOf(fieldOptionalValue)));
    } else if (value === hidden && field.showContent === 1) {
      // It was hidden at an earlier step.
      form[showColumn] = '';
    } else if (Array.isArray(value) && fieldType !== 'file') {
      form[showColumn] = value.filter(await offered(field, source));
    } else if (!isChoice(value) || (await offered(field, source))(value)) {
      form[showColumn] = plain(value);
    }
  }
  return { form, listBoxInfo };
}
