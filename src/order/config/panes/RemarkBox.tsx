import { StyleSheet, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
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
      placeholderTextColor="#CACACA"
      style={styles.input}
    />
  );

const styles = StyleSheet.create({
  input: {
    minHeight: 76,
    padding: 8,
    borderWidth: 1,
    borderColor: '#D6DFEA',
    borderRadius: 4,
    color: '#333',
    fontSize: Size(13),
    lineHeight: Size(19),
    textAlignVertical: 'top',
  },
});
