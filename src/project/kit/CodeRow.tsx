import type { ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View, type ColorValue, type TextInputProps } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface CodeRowProps {
  code: string;
  color?: ColorValue;
  /** Stands in front of it: what is known of the door. */
  mark?: ReactNode;
  /** Stands behind it, in front of the buttons. */
  children?: ReactNode;
  /** What the user has made of it so far, while he corrects it. */
  typed?: string;
  input?: Pick<TextInputProps, 'placeholder' | 'maxLength'>;
  /** Where it can't be corrected there is no way to begin. */
  mayCorrect?: boolean;
  onType(text: string): void;
  onConfirm(): void;
  onCancel(): void;
  onDelete?(): void;
}

/** A barcode in a list that the user can correct. */
export const CodeRow = ({
  code,
  color,
  mark,
  children,
  typed,
  input,
  mayCorrect = true,
  ...on
}: CodeRowProps) => {
  const button = (name: GlyphName, label: string, press: () => void, tone: string = colours.label) => (
    // The second half of a double tap is not for the button that takes its place.
    <Touch key={label} aria-label={`${label}${code}`} onPress={press} style={styles.button}>
      <IconFont name={name} size={18} color={tone} />
    </Touch>
  );
  if (typed !== undefined) {
    return (
      <View style={[styles.row, styles.edited]}>
        {mark}
        <TextInput
          autoFocus
          placeholder="输入条码"
          {...input}
          placeholderTextColor={colours.hint}
          value={typed}
          onChangeText={(text) => on.onType(text.trim())}
          onSubmitEditing={on.onConfirm}
          // A code that is refused stays in hand.
          submitBehavior="submit"
          style={[styles.code, styles.input]}
        />
        {button('check-circle', '保存', on.onConfirm, colours.green)}
        {button('shanchuguanbicha', '取消修改', on.onCancel)}
      </View>
    );
  }
  return (
    <View style={styles.row}>
      {mark}
      <Text style={[styles.code, color && { color }]}>{code}</Text>
      {children}
      {mayCorrect && button('edit', '修改', () => on.onType(code), colours.blue)}
      {on.onDelete && button('delete1', '删除', on.onDelete)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    marginBottom: 1,
    paddingVertical: 2,
    paddingLeft: 12,
    paddingRight: 4,
    backgroundColor: colours.white,
  },
  edited: { borderWidth: 1, borderColor: '#FF5400' },
  code: { ...text.value, flex: 1, minWidth: 0 },
  input: { ...text.input, height: 44, padding: 0 },
  button: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
});
