/*
 * Draws a boxed input of several lines with an icon beside it. It keeps no text of its own: the
 * parent gets every change through onChange and has to pass it back as value, or the typing is
 * lost.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';

interface OpinionInputProps {
  /**
   * Null or undefined is shown as '', which keeps the input controlled.
   */
  value?: string | null;
  onChange(opinion: string): void;
}

/** Takes what the customer thinks of a visit. */
export const OpinionInput = ({ value, onChange }: OpinionInputProps) => (
  <View style={styles.box}>
    <IconFont name="edit" size={14} color={colours.faint} style={styles.glyph} />
    <TextInput
      multiline
      placeholder="请输入意见或建议…"
      placeholderTextColor={colours.hint}
      underlineColorAndroid="transparent"
      value={value ?? ''}
      onChangeText={onChange}
      style={styles.input}
    />
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 6,
    marginTop: 8,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colours.tint,
  },
  glyph: { marginTop: 11 },
  input: { ...text.input, flex: 1, minWidth: 0, minHeight: 60, paddingVertical: 8 },
});
