import type { FieldHttpParams, WorkflowTemplateField } from '@/workflow/parts';

/** How the options of a field are asked for: those of the dictionary by a body that names the field. */
export const askDictionary = (
  templateId: string,
  { fieldExternalValue, showColumn }: WorkflowTemplateField,
  /** What else they depend on. */
  more?: object,
): FieldHttpParams =>
  fieldExternalValue?.includes('api/common/businessDict')
    ? { method: 'post', body: { data: { templateId, showColumn, ...more } } }
    : { method: 'get' };
