import { useState, useTransition } from 'react';
import { StyleSheet, type TextInputProps } from 'react-native';
import type { Choice } from '@/kit/Choice';
import { colours } from '../colours';
import { CellInput } from './CellInput';
import type { TableColumn, TableRow } from './columns';

interface EditedCellProps<Row> extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  choice: Choice<Row, any>;
  row: Row;
  column: TableColumn;
}

/** A cell that the user fills in. What he typed lies in the choice, where no reload reaches it. */
export function EditedCell<Row extends TableRow>({
  choice,
  row,
  column,
  style,
  ...input
}: EditedCellProps<Row>) {
  const field = column.field!;
  // The screen follows in its own time: a slow phone would swallow letters while it draws the whole table anew.
  const [isBehind, follow] = useTransition();
  const [typed, setTyped] = useState('');
  const change = (text: string) => {
    setTyped(text);
    follow(() => choice.edit(row, { [field]: text }));
  };
  return (
    <CellInput
      {...input}
      column={column}
      value={isBehind ? typed : choice.edited(row)[field]}
      onChangeText={change}
      style={[styles.input, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    height: 30,
    marginHorizontal: 2,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
});
