import type { ComponentProps } from 'react';
import { ASListRow } from '@/ui/rows/ASListRow';
import { usePriceGuard } from '../priceGuard';

interface PriceRowProps extends ComponentProps<typeof ASListRow> {
  value: string;
  onChangeText(price: string): void;
}

/** A row for an amount of money. */
export function PriceRow({ value, onChangeText, ...row }: PriceRowProps) {
  const input = usePriceGuard(value, onChangeText);
  return <ASListRow showType="input" keyboardType="numeric" content={input.value} {...input} {...row} />;
}
