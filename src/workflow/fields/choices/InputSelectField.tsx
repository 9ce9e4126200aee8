import { TextInput } from 'react-native';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { FieldRow, fieldStyles, RowEnd } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { optionsOf } from './optionsOf';
import { besideRow } from './SelectField';

interface InputSelectFieldProps extends Partial<FormItem> {
  /** Where an option holds its text and its value; a typed text becomes both. */
  valueMap?: { label: string; value: string };
}

/** An option of a list, or a text of the user's own. */
export function InputSelectField(item: InputSelectFieldProps) {
  const { title = '', value } = item;
  const { label, value: id } = item.valueMap ?? { label: item.labelName ?? 'text', value: 'id' };
  return (
    <MenuTriggerView
      ContextMenuStyle={besideRow}
      {...item}
      style={undefined}
      data={optionsOf(item)}
      url={item.url ?? undefined}
      label={label}
      currentValue={value}
      disabled={Boolean(item.disabled)}
      onSelect={(option) => item.onSelect?.(option)}
    >
      <FieldRow item={item}>
        <TextInput
          value={String(value ?? '')}
          onChangeText={(text) => item.onSelect?.({ [id]: text, [label]: text })}
          onBlur={() => item.onBlur?.()}
          onFocus={() => item.onFocus?.()}
          editable={!item.disabled}
          maxLength={32}
          placeholder={item.placeholder || `输入或选择${title}`}
          placeholderTextColor="#E4E4E4"
          underlineColorAndroid="transparent"
          style={[fieldStyles.value, fieldStyles.input, { color: '#666' }]}
        />
        <RowEnd marked={!item.disabled} />
      </FieldRow>
    </MenuTriggerView>
  );
}
