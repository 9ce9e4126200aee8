import { withQuery, type Values } from '@/base/net/address';
import { listOf } from '@/kit/listOf';
import { Toast } from '@/ui/Toast';
import type { fetchHttpData } from '../fetchHttpData';
import type { FieldValues, WorkflowTemplateField } from '../records';

/** On whose behalf fields are loaded. He sends nothing while `error` is set. */
interface Caller {
  fetchHttpData: typeof fetchHttpData;
  error?: string | null;
}

/** The field that gets the loaded ones, or with `subTarget` that column of it. */
export interface FieldPlace {
  target?: string;
  subTarget?: string;
}

/**
 * Puts fields that follow from a choice where they belong: they become the columns of the target field. With a column as
 * the target they lie in the row, under its name followed by "field". Null takes away those that were there.
 */
export function placeFields(
  loaded: WorkflowTemplateField[] | null,
  row: FieldValues,
  { target, subTarget }: FieldPlace,
  fields: WorkflowTemplateField[],
) {
  const named = (list: WorkflowTemplateField[], name?: string) =>
    list.find(({ showColumn }) => showColumn === name);
  const field = target ? named(fields, target) : undefined;
  const column = field && subTarget ? named(listOf(field.fieldOptionalValue), subTarget) : undefined;
  const options = (column ?? field)?.event?.onChange;
  const placed =
    loaded &&
    listOf<WorkflowTemplateField>(loaded).map((each) => {
      const fieldExternalValue = each.fieldExternalValue || options;
      return { ...each, fieldExternalValue, url: fieldExternalValue };
    });
  if (column) row[`${subTarget}field`] = placed;
  else if (field && !subTarget) field.fieldOptionalValue = placed;
}

/** Loads fields that follow from a choice, for who has no form. */
export async function getDynamicFields(
  this: Caller,
  _item: unknown,
  row: FieldValues,
  url: string,
  params: Values = {},
  place: FieldPlace = {},
  fields: WorkflowTemplateField[] = [],
): Promise<void> {
  const reply = await this.fetchHttpData<WorkflowTemplateField[]>(withQuery(url, params));
  const isPlaced = !place.target || fields.some(({ showColumn }) => showColumn === place.target);
  if (reply.ok && !isPlaced) return;
  placeFields(reply.ok ? reply.data : null, row, place, fields);
  this.error = reply.ok ? null : `操作失败：${reply.text}`;
  if (this.error) Toast.show(this.error);
}
