import type { KeyboardTypeOptions } from 'react-native';
import type { Row } from '@/ui/form/rows';

/** A text that may stay empty. */
export const optionalText = <Field extends string>(
  title: string,
  field: Field,
  keyboard?: KeyboardTypeOptions,
) => ({ kind: 'text', title, field, keyboard, required: false }) as const;

export const specialInstructions: Row<{ specialInstructions: string }> = {
  ...optionalText('特殊说明', 'specialInstructions'),
  hint: '选填',
  multiline: true,
};

/** The customer in whose accounts the contract is booked. */
export const customerRow: Row<{ customerName: string }> = {
  kind: 'text',
  title: '客户名称',
  field: 'customerName',
  hint: '请输入上账客户名称',
};
