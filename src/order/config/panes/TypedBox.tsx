import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { isMultiple, isSize, type ConfigClass } from '../ConfigClass';
import type { DoorConfig } from '../DoorConfig';

/** A value that the user types in place of picking one. A class that takes several gets it once it is complete. */
export function TypedBox({ row, config }: { row: ConfigClass; config: DoorConfig }) {
  const [typed, setTyped] = useState('');
  const several = isMultiple(row);
  // The class holds the text without the blanks around it, between which more may follow.
  const shown = several || typed.trim() === row.inputValue ? typed : row.inputValue;
  return (
    <TextInput
      value={shown}
      placeholder={`手动输入${row.class_name}`}
      placeholderTextColor={colours.hint}
      // Sizes need the star beside the digits.
      keyboardType={isSize(row) ? 'phone-pad' : 'default'}
      returnKeyType="done"
      onChangeText={(text) => {
        setTyped(text);
        if (!several) config.onInputItem(text, row);
      }}
      onBlur={() => {
        if (several && typed.trim()) config.onInputItem(typed, row);
        if (several) setTyped('');
        config.endInput();
      }}
      style={styles.input}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    ...text.input,
    height: 36,
    marginBottom: 8,
    paddingHorizontal: 10,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
  },
});
