import type { TextInputProps } from 'react-native';
import { useCodeGuard } from '@/scan';

const isAmount = (text: string) => /^\d{0,9}$/.test(text);

/** For the input of a `NumberStepper` beside a scanner: a code that lands there is no number of pieces. */
export const useAmountGuard = (
  value: string,
  restore: (amount: string) => void,
  onCode?: (code: string) => void,
): TextInputProps => ({
  // It would cut a code short.
  maxLength: undefined,
  ...useCodeGuard({ value, restore, onCode, takes: isAmount }),
});
