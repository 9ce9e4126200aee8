import { useRef } from 'react';
import { Text, TextInput } from 'react-native';
import { isIOS } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { cutAt } from '@/ui/form/numbers';
import { Touch } from '@/ui/press/Touch';
import { FieldRow, fieldStyles, RowEnd } from './FieldRow';
import type { FormItem } from './FormItem';
import { shownValue } from './shownValue';
import { characterLimit, typedText } from './typedText';

/** A title with its value, which is pressed to choose it, or with `edit` typed. */
export function ItemView(item: Partial<FormItem>) {
  const { title = '', placeholder, disabled, content, onPress } = item;
  const edit = item.edit && !disabled;
  const input = useRef<TextInput>(null);
  const value = shownValue(content, item.labelName);
  const isStill = Boolean(disabled || edit || !onPress);
  const hasIcon = !edit && !disabled && !item.noIcon;
  const row = (
    <FieldRow item={item} star={!item.notRequired && !disabled}>
      {edit ? (
        <TextInput
          ref={input}
          value={value}
          onChangeText={(text) => item.onChangeText?.(typedText(text, item))}
          onBlur={() => item.onBlur?.()}
          onFocus={() => item.onFocus?.()}
          // The number pad of an iPhone has no minus.
          keyboardType={item.signed && isIOS ? 'numbers-and-punctuation' : item.keyboardType}
          maxLength={cutAt({ keyboard: item.keyboardType, maxLength: characterLimit(item.maxLength) })}
          placeholder={placeholder || `输入${title}`}
          placeholderTextColor={colours.faint}
          underlineColorAndroid="transparent"
          style={[fieldStyles.value, fieldStyles.input, item.valueStyle]}
        />
      ) : (
        <Text
          numberOfLines={item.valueNumberOfLines}
          style={[
            fieldStyles.value,
            item.valueColor ? { color: item.valueColor } : undefined,
            item.valueStyle,
            !value && fieldStyles.placeholder,
          ]}
        >
          {value || placeholder || (disabled ? '-' : `选择${title}`)}
        </Text>
      )}
      {(hasIcon || !item.noWap) && (
        <RowEnd marked={hasIcon} name={item.iconName} color={item.iconColor} style={item.iconStyle} />
      )}
      {item.rightView?.(() => input.current)}
    </FieldRow>
  );
  if (isStill) return row;
  return (
    <Touch onPress={onPress} holdsButtons={Boolean(item.rightView)}>
      {row}
    </Touch>
  );
}
