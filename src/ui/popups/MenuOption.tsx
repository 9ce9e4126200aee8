import { useContext, type ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { ClosePopupContext } from '../overlay/AnchoredPopup';
import { Touch } from '../press/Touch';

/** Of a row with one line of text. */
export const optionHeight = 42;

interface MenuOptionProps {
  onSelect?(): void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row of a pop-up that closes it when it is chosen. */
export const MenuOption = ({ onSelect, disabled, style, children }: MenuOptionProps) => {
  const close = useContext(ClosePopupContext);
  const choose = () => {
    close();
    onSelect?.();
  };
  return (
    <Touch role="menuitem" disabled={disabled} onPress={choose} style={[optionStyles.row, style]}>
      {children}
    </Touch>
  );
};

interface OptionTextProps {
  text: string;
  isCurrent?: boolean;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

export const OptionText = ({ text, isCurrent, numberOfLines = 1, style }: OptionTextProps) => (
  <Text numberOfLines={numberOfLines} style={[optionStyles.text, isCurrent && optionStyles.current, style]}>
    {text}
  </Text>
);

export const optionStyles = StyleSheet.create({
  row: {
    minHeight: optionHeight,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#EBEDF2',
  },
  text: { color: '#333', fontSize: Size(14), lineHeight: Size(20) },
  current: { color: '#58a0ff' },
});
