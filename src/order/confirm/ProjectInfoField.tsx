import { useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View, type KeyboardTypeOptions } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { requiredMark } from '@/ui/marks/requiredMark';
import { Tick } from '@/ui/marks/Tick';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { projectNumber, type ProjectCheck } from './ProjectNumber';
import type { ProjectInput } from './records';

interface FieldProps {
  input: ProjectInput;
  value: string;
  onChange(value: string): void;
}

interface ProjectInfoFieldProps extends FieldProps {
  isRequired: boolean;
  check: ProjectCheck;
  /** The project's number was left. */
  onLeaveNumber(): void;
}

/** One question about the project, answered by a text, a choice or an address. */
export const ProjectInfoField = ({ isRequired, ...field }: ProjectInfoFieldProps) => {
  const { input } = field;
  return (
    <View style={[styles.row, input.type !== 'radio' && { minHeight: heightOf(input) }]}>
      <Text style={styles.title}>
        {input.class_name}
        {isRequired && requiredMark()}
      </Text>
      {input.type === 'addr' ? (
        <AddressField {...field} />
      ) : input.type === 'radio' ? (
        <RadioField {...field} />
      ) : (
        <TextField {...field} />
      )}
    </View>
  );
};

const heightOf = ({ max_length }: ProjectInput) => {
  const length = Number(max_length);
  return length > 30 ? 60 : length > 15 ? 50 : 40;
};

const AddressField = ({ value, onChange }: FieldProps) => {
  const picker = useRef<AddressPicker>(null);
  const pick = () => picker.current?.show((province, city, area) => onChange(province + city + area));
  return (
    <>
      <Touch onPress={pick} style={styles.address}>
        <Text style={[styles.value, !value && styles.hint]}>{value || '请选择地址'}</Text>
      </Touch>
      {value ? (
        <Touch aria-label="清除地址" hitSlop={12} onPress={() => onChange('')}>
          <IconFont name="shanchu" size={Size(16)} color={colours.faint} />
        </Touch>
      ) : null}
      <AddressPicker ref={picker} />
    </>
  );
};

const RadioField = ({ input, value, onChange }: FieldProps) => (
  <View style={styles.options}>
    {listOf(input.data).map((entry) => {
      const { id, title } = typeof entry === 'string' ? { id: entry, title: entry } : entry;
      const chosen = String(id) === String(value);
      return (
        <Touch key={id} role="radio" aria-checked={chosen} onPress={() => onChange(id)} style={styles.option}>
          <Tick isOn={chosen} size={Size(18)} emptyColor="#666666" />
          <Text style={styles.value}>{title}</Text>
        </Touch>
      );
    })}
  </View>
);

const TextField = ({
  input,
  value,
  onChange,
  check,
  onLeaveNumber,
}: Omit<ProjectInfoFieldProps, 'isRequired'>) => {
  const isNumber = input.class_label === projectNumber;
  const error = isNumber && check.error;
  // The value is kept without the spaces around it, but the one between two words is typed before the second word.
  const [typed, setTyped] = useState(value);
  const change = (text: string) => {
    setTyped(text);
    onChange(text.trim());
  };
  return (
    <>
      {error ? (
        <View style={styles.error}>
          <IconFont name="close-circle-fill" size={Size(14)} color={colours.red} />
          <Text style={styles.errorText}>{error}</Text>
        </View>
      ) : null}
      <TextInput
        multiline
        numberOfLines={1}
        value={typed.trim() === value ? typed : value}
        onChangeText={change}
        onBlur={() => isNumber && onLeaveNumber()}
        placeholder={input.placeholder || `请输入${input.class_name}`}
        placeholderTextColor={colours.hint}
        maxLength={Number(input.max_length) || undefined}
        keyboardType={(input.keyboardType as KeyboardTypeOptions) || 'default'}
        allowFontScaling={false}
        style={[styles.value, styles.input]}
      />
      {isNumber && check.checked && !check.error && (
        <IconFont name="check-circle-fill" size={Size(16)} color={colours.green} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 1,
    paddingLeft: 10,
    // Where the values of the other rows end, which may have an arrow.
    paddingRight: 24 + Size(14),
    paddingVertical: 2,
    backgroundColor: colours.white,
  },
  title: { ...text.body, maxWidth: '40%', color: colours.label },
  value: text.input,
  hint: { color: colours.hint },
  address: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', minHeight: 40 },
  options: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 16 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 40 },
  error: { flexDirection: 'row', alignItems: 'center', gap: 3, maxWidth: '35%' },
  errorText: { ...text.note, flexShrink: 1, color: colours.red },
  input: { flex: 1, minWidth: 0, paddingVertical: 8, paddingHorizontal: 0, textAlign: 'right' },
});
