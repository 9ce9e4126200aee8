import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../colours';
import type { TableColumn } from './columns';
import { textOf } from './textOf';

interface CellInputProps extends Omit<TextInputProps, 'value'> {
  column: TableColumn;
  value: unknown;
}

/** The input of a cell. */
export const CellInput = ({ column, value, style, ...input }: CellInputProps) => (
  <TextInput
    placeholder={`请输入${column.headerName ?? ''}`}
    placeholderTextColor={colours.hint}
    keyboardType={column.keyboardType ?? 'default'}
    {...input}
    value={textOf(value)}
    style={[styles.input, style]}
  />
);

const styles = StyleSheet.create({
  input: {
    alignSelf: 'stretch',
    minWidth: 0,
    height: 37,
    padding: 0,
    color: '#000',
    fontSize: Size(12),
    textAlign: 'center',
  },
});
