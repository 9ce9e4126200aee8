import type { TextInputProps } from 'react-native';
import { checkPrice } from '@/base/tools/checks';
import { useCodeGuard } from '@/scan';
import { finishedNumber } from '@/ui/form/numbers';

const isPrice = (text: string) => checkPrice(text, '') === text;

/** A server's "530.0000" can be shortened. */
const isShorter = (text: string, price: string) => text.length < price.length && /^\d*\.?\d*$/.test(text);

/** For the input of a price beside a scanner: neither a code nor any other text is one. */
export function usePriceGuard(value: string, onChange: (price: string) => void): TextInputProps {
  const change = (price: string) => {
    if (price !== value) onChange(price);
  };
  return {
    value,
    onChangeText: (typed) => (isPrice(typed) || isShorter(typed, value)) && change(typed),
    onBlur: () => change(finishedNumber(value)),
    ...useCodeGuard({ value, restore: onChange, takes: isPrice }),
  };
}
