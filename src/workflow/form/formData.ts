import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { leadingNumber } from '@/kit/money';
import type { FileEntry } from '../fields/FormItem';
import { isRecord } from '../fields/shownValue';
import type {
  Choice,
  FieldValues,
  ListBoxInfo,
  ListBoxValue,
  WorkflowNode,
  WorkflowTemplateField,
  WorkflowUser,
} from '../records';

export interface FormData<Form = FieldValues> {
  formData: Form;
  /** The chosen next step; null when none is chosen, empty in a form without that field. */
  nextNode: WorkflowNode | null;
}

const isPosted = ({ showOrHide, showContent }: WorkflowTemplateField) =>
  (showOrHide === 0 || showOrHide === 1) && showContent !== 0;

const fileFields = (file: Exclude<FileEntry, string>) => ({
  originalFilename: file.originalFilename,
  fileId: file.fileId,
  fileSize: file.fileSize,
});

function postedValue({ fieldType }: WorkflowTemplateField, value: unknown) {
  switch (fieldType) {
    case 'file':
      return listOf<Exclude<FileEntry, string>>(value).map(fileFields);
    case 'float':
      return leadingNumber(value) ?? null;
    case 'grid':
      return listOf<FieldValues>(value).map(({ btns, ...entry }) => entry);
    default:
      return value || null;
  }
}

function postedListBox({ fieldOptionalValue }: WorkflowTemplateField, rows: ListBoxInfo[string] = []) {
  const columns = listOf<WorkflowTemplateField>(fieldOptionalValue);
  const posted = columns.filter(isPosted);
  return {
    header: columns.map(({ fieldName = '', showColumn }) => ({ headerName: fieldName, field: showColumn })),
    data: rows.map((row) =>
      Object.fromEntries(
        posted.map((column) => [column.showColumn, postedValue(column, row[column.showColumn])]),
      ),
    ),
  } satisfies ListBoxValue;
}

/** What was filled in, as the workflow service takes it. */
export function getFormData(
  fields: WorkflowTemplateField[] = [],
  form: FieldValues = {},
  listBoxInfo: ListBoxInfo = {},
  withId = false,
): FormData {
  const formData: FieldValues = {};
  let nextNode: WorkflowNode | null = {};
  for (const field of fields.filter(isPosted)) {
    const { showColumn, fieldType } = field;
    const value = form[showColumn];
    if (fieldType === 'listBox') formData[showColumn] = postedListBox(field, listBoxInfo[showColumn]);
    else if (showColumn === 'next_check_next') {
      const user = form.next_check_user as WorkflowUser | undefined;
      nextNode = isRecord(value) ? { ...value, checkUserList: isDataValid(user) ? [user] : null } : null;
    } else formData[showColumn] = postedValue(field, value);
  }
  if (withId) formData.id = form.id;
  return { formData, nextNode };
}

/** A value as a text: of an option what was typed to it, else its own text. */
export function formatValueStr(value: unknown) {
  if (!value) return null;
  if (typeof value !== 'object') return value;
  const { text, extra } = value as Choice;
  return extra?.value || text || '';
}
