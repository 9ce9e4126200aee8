import { useRef, type ReactNode } from 'react';
import { Text, TextInput } from 'react-native';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { FieldRow, fieldStyles, placeholderColor, RowEnd } from './FieldRow';
import type { FormItem } from './FormItem';
import { shownValue } from './shownValue';
import { characterLimit, typedText } from './typedText';

export interface ItemViewProps extends Partial<FormItem> {
  valueNumberOfLines?: number;
  iconName?: GlyphName;
  iconColor?: string;
  noIcon?: boolean;
  /** Gives the room of a missing icon to the value. */
  noWap?: boolean;
  /** Drawn at the right end; gets access to the text input. */
  rightView?(getInput: () => TextInput | null): ReactNode;
}

/** A title with its value, which is pressed to choose it, or with `edit` typed. */
export function ItemView(item: ItemViewProps) {
  const { title = '', placeholder, disabled, edit, content, onPress } = item;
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
          keyboardType={item.keyboardType}
          maxLength={characterLimit(item.maxLength)}
          placeholder={placeholder || `输入${title}`}
          placeholderTextColor={placeholderColor}
          underlineColorAndroid="transparent"
          style={[fieldStyles.value, fieldStyles.input, item.valueStyle]}
        />
      ) : (
        <Text
          numberOfLines={item.valueNumberOfLines}
          style={[
            fieldStyles.value,
            item.valueColor ? { color: item.valueColor } : undefined,
            !value && fieldStyles.placeholder,
            item.valueStyle,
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
  return isStill ? row : <Touch onPress={onPress}>{row}</Touch>;
}
