import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { usePriceGuard } from './priceGuard';

interface PriceInputProps extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  ref?: Ref<TextInput>;
  value: string;
  onChangeText(price: string): void;
}

export const PriceInput = ({ value, onChangeText, ...input }: PriceInputProps) => (
  <TextInput keyboardType="numeric" {...input} {...usePriceGuard(value, onChangeText)} />
);
