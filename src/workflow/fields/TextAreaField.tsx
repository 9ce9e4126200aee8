import { StyleSheet, Text, TextInput } from 'react-native';
import { colours } from '@/ui/colours';
import { FieldRow, fieldStyles } from './FieldRow';
import type { FormItem } from './FormItem';
import { characterLimit } from './typedText';

/** A text of several lines. */
export function TextAreaField(item: Partial<FormItem>) {
  const text = String(item.content ?? '');
  const placeholder = item.placeholder || `输入${item.title ?? ''}`;
  return (
    <FieldRow item={item} below>
      {item.disabled ? (
        <Text style={[fieldStyles.value, styles.text, !text && fieldStyles.placeholder]}>
          {text || placeholder}
        </Text>
      ) : (
        <TextInput
          multiline
          value={text}
          onChangeText={item.onChangeText}
          onBlur={() => item.onBlur?.()}
          onFocus={() => item.onFocus?.()}
          maxLength={characterLimit(item.maxLength) ?? 8000}
          placeholder={placeholder}
          placeholderTextColor={colours.faint}
          underlineColorAndroid="transparent"
          style={[fieldStyles.value, styles.text, styles.input]}
        />
      )}
    </FieldRow>
  );
}

const styles = StyleSheet.create({
  text: { flex: undefined, textAlign: 'left' },
  input: { minHeight: 84, padding: 0, textAlignVertical: 'top' },
});
