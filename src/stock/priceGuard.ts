import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { checkPrice } from '@/base/tools/checks';
import { useCodeGuard } from '@/scan';
import { finishedNumber } from '@/ui/form/numbers';

/**
 * For the input of a price beside a scanner: neither a code nor any other text is one. "12." stands there as typed and
 * counts as 12 at once, since a button doesn't take the cursor out of the field.
 */
export function usePriceGuard(value: string, onChange: (price: string) => void): TextInputProps {
  const [typed, setTyped] = useState<{ text: string; price: string }>();
  // A price that was changed elsewhere is no longer the one typed here.
  const shown = typed?.price === value ? typed.text : value;
  const type = (text: string) => {
    const price = finishedNumber(text);
    setTyped({ text, price });
    if (price !== value) onChange(price);
  };
  return {
    value: shown,
    onChangeText: (text) => type(checkPrice(text, shown)),
    onBlur: () => setTyped(undefined),
    ...useCodeGuard({ value: shown, restore: type, takes: (text) => checkPrice(text, shown) === text }),
  };
}
