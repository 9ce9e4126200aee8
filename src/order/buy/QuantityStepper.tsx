import { wholeNumber } from '@/kit/money';
import { NumberStepper } from '@/ui/NumberStepper';
import type { ProductRow } from '../records';

export interface QuantityActions {
  count(row: ProductRow, amount: number): void;
  /** Any number may be typed. */
  askCount(row: ProductRow): void;
}

interface QuantityStepperProps {
  row: ProductRow;
  least?: 0 | 1;
  on: QuantityActions;
}

/** How many pieces of a row are wanted. */
export function QuantityStepper({ row, least = 0, on }: QuantityStepperProps) {
  const count = wholeNumber(row.amount);
  return (
    <NumberStepper
      width={104}
      disable
      cishu={row.amount}
      minValue={least}
      plus={() => on.count(row, count + 1)}
      minus={() => on.count(row, count - 1)}
      onPress={() => on.askCount(row)}
    />
  );
}
