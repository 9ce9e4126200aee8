import { useSyncExternalStore, type Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { keyboardFor } from './field';
import type { ScannerText } from './ScannerText';

interface ScanFieldProps extends TextInputProps {
  ref: Ref<TextInput>;
  typed: ScannerText;
  /** The user types, and needs the screen's keyboard. */
  byHand?: boolean;
}

/**
 * A field for a scanner. It has several lines although one is seen: only then the phone puts the scanner's Enter among
 * the characters, in its place, and a pasted list keeps its line breaks.
 */
export function ScanField({ typed, byHand = false, ...field }: ScanFieldProps) {
  const value = useSyncExternalStore(typed.follow, () => typed.text);
  return (
    <TextInput
      multiline
      numberOfLines={1}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="off"
      disableFullscreenUI
      {...keyboardFor(byHand)}
      {...field}
      value={value}
    />
  );
}
