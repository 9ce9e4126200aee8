import { listOf } from '@/kit/listOf';
import { isRecord } from '../fields/shownValue';
import type { FieldValues, ListBoxInfo, ListBoxValue, WorkflowTemplateField } from '../records';
import { hidden, isReadOnly, isShown } from './items';

export interface RestoreOptions {
  /** Options that the field itself doesn't hold, such as what a search for the saved value finds. */
  optionsOf(field: WorkflowTemplateField, values: FieldValues): Promise<unknown>;
  /** Where the value of a field is saved, if not under its own key. */
  keyOf?(field: WorkflowTemplateField, form: FieldValues, source: FieldValues): string | null | undefined;
  /** The choices outside of list boxes stay, whatever is offered by now. */
  keepChoices?: boolean;
  /** The rows of list boxes stay as they are. */
  keepRows?: boolean;
}

/** The rows of a saved list box. */
const rowsIn = (value: unknown) =>
  listOf<FieldValues>((value as Partial<ListBoxValue> | null | undefined)?.data);

const isChoice = (value: unknown): value is FieldValues => isRecord(value) && 'text' in value;

/**
 * The saved values of an application, as a form of these fields edits them, and the fields whose option was withdrawn:
 * there the user has to choose anew.
 */
export async function restoreForm(
  saved: FieldValues = {},
  fields: WorkflowTemplateField[],
  { optionsOf, keyOf, keepChoices, keepRows }: RestoreOptions,
) {
  // The list behind this form shows the same records: nothing that is typed here may reach them.
  const source = structuredClone(saved);
  const form: FieldValues = {};
  const listBoxInfo: ListBoxInfo = {};
  const withdrawn = new Set<WorkflowTemplateField>();

  /** An option that was withdrawn can't be sent again. Only a whole list of options tells so. */
  const offered = async (field: WorkflowTemplateField, values: FieldValues) => {
    // Where the user can type, the options are mere proposals.
    if (field.fieldType === 'selectComb') return () => true;
    // Nobody could choose another one.
    if (isReadOnly(field) || !isShown(field)) return () => true;
    const own = listOf(field.fieldOptionalValue);
    // An empty list may just not have come, but whoever was searched for in vain is gone.
    const options = (await optionsOf(field, values)) ?? (own.length ? own : undefined);
    return (value: unknown) => {
      const isOffered =
        !isChoice(value) ||
        !Array.isArray(options) ||
        options.some((option) => (isRecord(option) ? option.text : option) === value.text);
      if (!isOffered) withdrawn.add(field);
      return isOffered;
    };
  };

  const plain = (value: unknown) => {
    if (typeof value === 'number') return String(value);
    return isRecord(value) && !Object.keys(value).length ? undefined : value;
  };

  const restoreRow = async (savedRow: FieldValues, columns: WorkflowTemplateField[], isKept = keepRows) => {
    const row: FieldValues = {};
    for (const [key, value] of Object.entries(savedRow)) {
      if (isChoice(value) && !isKept) {
        const column = columns.find(({ showColumn }) => showColumn === key);
        if (!column) continue;
        // A missing value would become the default of its column.
        row[key] = (await offered(column, savedRow))(value) ? value : '';
      } else row[key] = plain(value);
    }
    return row;
  };

  for (const field of fields) {
    const { showColumn, fieldType, fieldOptionalValue } = field;
    const value = source[keyOf?.(field, form, source) ?? showColumn];
    if (fieldType === 'listBox') {
      const rows: FieldValues[] = (listBoxInfo[showColumn] = []);
      const isKept = keepRows || !isShown(field);
      for (const row of rowsIn(value)) rows.push(await restoreRow(row, listOf(fieldOptionalValue), isKept));
    } else if (value === hidden && field.showContent === 1) {
      // It was hidden at an earlier step.
      form[showColumn] = '';
    } else if (Array.isArray(value) && fieldType !== 'file') {
      form[showColumn] = value.filter(await offered(field, source));
    } else if (!isChoice(value) || keepChoices || (await offered(field, source))(value)) {
      form[showColumn] = plain(value);
    }
  }
  return { form, listBoxInfo, withdrawn: [...withdrawn] };
}
