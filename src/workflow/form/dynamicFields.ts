import { withQuery, type Values } from '@/base/net/address';
import { Toast } from '@/ui/Toast';
import type { fetchHttpData } from '../fetchHttpData';
import type { FieldValues, WorkflowTemplateField } from '../records';
import { listOf } from './formData';

/** On whose behalf fields are loaded. He sends nothing while `error` is set. */
interface Caller {
  fetchHttpData: typeof fetchHttpData;
  error?: string | null;
}

/** The field that gets the loaded ones, or with `subTarget` that column of it. */
interface Target {
  target?: string;
  subTarget?: string;
}

/**
 * Loads the fields that follow from a choice. They become the columns of the target field; with a column as the
 * target they lie in the row, under its name followed by "field".
 */
export async function getDynamicFields(
  this: Caller,
  _item: unknown,
  row: FieldValues,
  url: string,
  params: Values = {},
  { target, subTarget }: Target = {},
  fields: WorkflowTemplateField[] = [],
): Promise<void> {
  const named = (list: WorkflowTemplateField[], name?: string) =>
    list.find(({ showColumn }) => showColumn === name);
  const reply = await this.fetchHttpData<WorkflowTemplateField[]>(withQuery(url, params));

  const field = target ? named(fields, target) : undefined;
  if (reply.ok && target && !field) return;
  const column = field && subTarget ? named(listOf(field.fieldOptionalValue), subTarget) : undefined;
  const options = (column ?? field)?.event?.onChange;
  const loaded = reply.ok
    ? listOf<WorkflowTemplateField>(reply.data).map((each) => {
        const fieldExternalValue = each.fieldExternalValue || options;
        return { ...each, fieldExternalValue, url: fieldExternalValue };
      })
    : null;
  if (column) row[`${subTarget}field`] = loaded;
  else if (field && !subTarget) field.fieldOptionalValue = loaded;

  this.error = reply.ok ? null : `操作失败：${reply.text}`;
  if (this.error) Toast.show(this.error);
}
