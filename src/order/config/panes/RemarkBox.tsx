import { StyleSheet, TextInput } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { SelectLine } from './SelectLine';

interface RemarkBoxProps {
  remark: string;
  /** It is put together from options. */
  isChosen: boolean;
  onPress(): void;
  onChange(remark: string): void;
}

/** What else the door must have. */
export const RemarkBox = ({ remark, isChosen, onPress, onChange }: RemarkBoxProps) =>
  isChosen ? (
    <SelectLine text={remark} placeholder="请选择特殊要求" onPress={onPress} />
  ) : (
    <TextInput
      multiline
      value={remark}
      onChangeText={onChange}
      placeholder="请输入特殊要求"
      placeholderTextColor={colours.hint}
      style={styles.input}
    />
  );

const styles = StyleSheet.create({
  input: {
    ...text.input,
    minHeight: 76,
    padding: 8,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
    textAlignVertical: 'top',
  },
});
