/*
 * Builds the field descriptions, choices and table values from which processes put their forms
 * together. `field` makes one description with defaults, `block` stamps a section name on copies
 * of several, and `options` and `listBox` shape what the fields offer or hold.
 */
import type { WorkflowFieldType, WorkflowTemplateField } from '../../src/workflow/records.ts';

/** `wfPlaceOfShipment` is labelled `wf_place_of_shipment`. */
const labelOf = (column: string) => column.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

/**
 * The settings are spread last, so they override any default, and even the label or type.
 */
export const field = (
  fieldName: string,
  showColumn: string,
  fieldType: WorkflowFieldType,
  settings: Partial<WorkflowTemplateField> = {},
): WorkflowTemplateField => ({
  fieldName,
  fieldLabel: labelOf(showColumn),
  fieldType,
  showColumn,
  mustHaveValue: 0,
  showOrHide: 0,
  onlyRead: 0,
  showContent: 1,
  ...settings,
});

export const required = { mustHaveValue: 1 };

/** Who applies: the user, unless he looks for somebody else. */
export const applicant = (base: string, showColumn = 'applyUser') =>
  field('申请人', showColumn, 'select', {
    fieldExternalValue: `${base}/api/user/me`,
    event: { onChange: `${base}/api/user/applicants` },
    ...required,
  });

export const block = (dataBlock: string, fields: WorkflowTemplateField[]) =>
  fields.map((one) => ({ ...one, dataBlock }));

/**
 * Ids are text counted from 1, so reordering the texts changes them: options('a', 'b') gives '1'
 * and '2'.
 */
export const options = (...texts: string[]) => texts.map((text, index) => ({ id: String(index + 1), text }));

/** The values of a list box as forms post them. */
export const listBox = (columns: WorkflowTemplateField[], data: Record<string, unknown>[]) => ({
  header: columns.map(({ fieldName = '', showColumn }) => ({ headerName: fieldName, field: showColumn })),
  data,
});
