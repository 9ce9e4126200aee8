import { TextInput } from 'react-native';
import { colours } from '@/ui/colours';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { FieldRow, fieldStyles, RowEnd } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { optionsOf } from './optionsOf';
import { besideRow } from './SelectField';

interface InputSelectFieldProps extends Partial<FormItem> {
  value?: string;
}

/** An option of a list, or a text of the user's own, which becomes an option with this text and value. */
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
          value={value ?? ''}
          onChangeText={(text) => item.onSelect?.({ [id]: text, [label]: text })}
          onBlur={() => item.onBlur?.()}
          onFocus={() => item.onFocus?.()}
          editable={!item.disabled}
          maxLength={32}
          placeholder={item.placeholder || `输入或选择${title}`}
          placeholderTextColor={colours.faint}
          underlineColorAndroid="transparent"
          style={[fieldStyles.value, fieldStyles.input]}
        />
        <RowEnd marked={!item.disabled} />
      </FieldRow>
    </MenuTriggerView>
  );
}
