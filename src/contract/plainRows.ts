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
