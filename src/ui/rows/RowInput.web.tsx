import { TextInput, type TextInputProps } from 'react-native';

/** An input of the browser knows no end of editing, only that it lost the focus. */
export const RowInput = ({ onEndEditing, onBlur, ...input }: TextInputProps) => (
  <TextInput
    {...input}
    onBlur={(event) => {
      onBlur?.(event);
      onEndEditing?.(event as never);
    }}
  />
);
