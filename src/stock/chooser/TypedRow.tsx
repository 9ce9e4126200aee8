import type { ComponentProps } from 'react';
import { useCodeGuard } from '@/scan';
import { ASListRow } from '@/ui/rows/ASListRow';

interface TypedRowProps extends ComponentProps<typeof ASListRow> {
  value: string;
  onChangeText(text: string): void;
}

/** A row to type in. What a scanner types there is taken out again. */
export const TypedRow = ({ value, onChangeText, ...row }: TypedRowProps) => (
  <ASListRow
    showType="input"
    content={value}
    value={value}
    onChangeText={onChangeText}
    {...useCodeGuard({ value, restore: onChangeText })}
    {...row}
  />
);
