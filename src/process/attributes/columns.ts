import type { FormItem, WorkflowTemplateField } from '@/workflow/parts';
import type { AttributeRow } from './attributes';

/** A column of a list box, as the template has it. */
export function columnIn(fields: WorkflowTemplateField[], box: string, key: string) {
  const columns = fields.find(({ showColumn }) => showColumn === box)?.fieldOptionalValue;
  return (columns as WorkflowTemplateField[] | undefined)?.find(({ showColumn }) => showColumn === key);
}

/** The options of a constraint depend on the base for which it holds, and on its class of attributes. */
export function askOptions(
  item: FormItem,
  { url, fieldId, fieldName }: WorkflowTemplateField,
  { lbProductBase }: AttributeRow,
): FormItem {
  const requestParams = { base: lbProductBase?.id, attributeName: fieldName, attributeClassId: fieldId };
  return { ...item, url, data: undefined, requestType: 'post', postContainData: true, requestParams };
}
