import { useLayoutEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

/**
 * An input of the browser knows no end of editing, only that it lost the focus. And once the user has typed, it shows
 * no new `defaultValue`; on the phone it does.
 */
export const RowInput = ({ onEndEditing, onBlur, defaultValue, ...input }: TextInputProps) => {
  const field = useRef<TextInput>(null);
  useLayoutEffect(() => {
    const element = field.current as HTMLInputElement | null;
    if (!element || defaultValue === undefined || element.value === defaultValue) return;
    // While he types, the screen may keep "1" for his "1."; only an empty one is meant to reach him.
    if (element !== document.activeElement || !defaultValue) element.value = defaultValue;
  }, [defaultValue]);
  return (
    <TextInput
      {...input}
      ref={field}
      defaultValue={defaultValue}
      onBlur={(event) => {
        onBlur?.(event);
        onEndEditing?.(event as never);
      }}
    />
  );
};
