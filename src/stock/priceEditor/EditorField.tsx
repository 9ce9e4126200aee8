import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { optionValue } from '@/kit/options';
import { useCodeGuard } from '@/scan';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { OptionField } from '../OptionField';
import { usePriceGuard } from '../priceGuard';
import type { PriceEditorField } from './editorFields';

interface EditorFieldProps {
  field: PriceEditorField;
  value: unknown;
  /** What the opener offers. */
  options?: string[];
  isLocked: boolean;
  onChange(value: unknown): void;
}

/** A field of the price editor: its title above its box. */
export function EditorField(props: EditorFieldProps) {
  const { title, type, isWide, required } = props.field;
  const Box = { input: TypedBox, page: PageBox, select: OptionBox, inputSelect: OptionBox }[type];
  return (
    <View style={[styles.field, isWide && styles.wide]}>
      <Text style={[text.note, styles.title]}>
        {title}
        {required && <Text style={{ color: colours.red }}> *</Text>}
      </Text>
      <Box {...props} />
    </View>
  );
}

const textOf = (value: unknown) => (isDataValid(value) ? String(value) : '');

const hintOf = ({ placeholder, required, type }: PriceEditorField) =>
  placeholder ?? (required ? (type.startsWith('input') ? '输入' : '选择') : '选填');

/** The editor lies over a page that scans: what a scanner types here is no text of the goods. */
const useTextGuard = (value: string, onChange: (text: string) => void): TextInputProps => ({
  value,
  onChangeText: onChange,
  ...useCodeGuard({ value, restore: onChange }),
});

function TypedBox({ field, value, isLocked, onChange }: EditorFieldProps) {
  const shown = textOf(value);
  const guards = { price: usePriceGuard(shown, onChange), text: useTextGuard(shown, onChange) };
  return (
    <TextInput
      aria-label={field.title}
      {...guards[field.keyboardType === 'numeric' ? 'price' : 'text']}
      placeholder={hintOf(field)}
      placeholderTextColor={colours.faint}
      keyboardType={field.keyboardType}
      editable={!isLocked}
      {...field.inputProps}
      style={[
        styles.box,
        styles.input,
        field.inputProps?.multiline && styles.multiline,
        isLocked && styles.locked,
      ]}
    />
  );
}

const Chosen = ({ field, text: chosen }: { field: PriceEditorField; text: string }) => (
  <Text numberOfLines={1} style={[styles.input, styles.value, !chosen && { color: colours.faint }]}>
    {chosen || hintOf(field)}
  </Text>
);

const PageBox = ({ field, value }: EditorFieldProps) => (
  <Touch aria-label={field.title} onPress={field.onGoPage} style={styles.box}>
    <Chosen field={field} text={textOf(value)} />
    <IconFont name="return-01" size={Size(14)} color={colours.faint} />
  </Touch>
);

/** Options of the opener or of the server. */
function OptionBox({ field, value, options, onChange }: EditorFieldProps) {
  const guard = useTextGuard(textOf(value), onChange);
  const { source, title, type } = field;
  const keys = { label: source?.label, selectLabel: source?.valueLabel };
  return (
    <OptionField
      source={{ ...source, data: options, placeholderSearch: `输入关键字筛选${title}` }}
      value={textOf(value)}
      placeholder={hintOf(field)}
      onSelect={(option) => onChange(optionValue(option, keys))}
      style={styles.box}
    >
      {type === 'inputSelect' && (
        <TextInput
          aria-label={title}
          {...guard}
          placeholder={hintOf(field)}
          placeholderTextColor={colours.faint}
          style={[styles.input, styles.value]}
        />
      )}
    </OptionField>
  );
}

const styles = StyleSheet.create({
  field: { width: '50%', paddingHorizontal: 5, paddingBottom: 10 },
  wide: { width: '100%' },
  title: { marginBottom: 4, color: colours.ink, fontWeight: 'bold' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    paddingHorizontal: 8,
    borderRadius: 5,
    backgroundColor: colours.tint,
  },
  input: { ...text.input, color: '#323C4D' },
  value: { flex: 1, minWidth: 0, padding: 0 },
  multiline: { minHeight: 50, maxHeight: 120, paddingVertical: 8, textAlignVertical: 'top' },
  locked: { color: colours.label },
});
