import { useContext, type ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../colours';
import { ClosePopupContext } from '../overlay/AnchoredPopup';
import { Tick } from '../marks/Tick';
import { Touch } from '../press/Touch';
import { text } from '../text';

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

interface TickOptionProps {
  text?: string;
  isOn: boolean;
  /** While it is not ticked. */
  color?: ColorValue;
  onPress(): void;
  /** In place of the text. */
  children?: ReactNode;
}

/** An option of several that may be chosen: the pop-up stays open. */
export const TickOption = ({ text = '', isOn, color = '#8F9BB5', onPress, children }: TickOptionProps) => (
  <Touch
    onPress={onPress}
    style={[optionStyles.row, optionStyles.tickRow]}
    aria-checked={isOn}
    role="checkbox"
  >
    <Tick isOn={isOn} size={16} emptyColor="#B6C3CE" />
    {children ?? (
      <OptionText text={text} isCurrent={isOn} style={[optionStyles.ticked, !isOn && { color }]} />
    )}
  </Touch>
);

const optionStyles = StyleSheet.create({
  row: {
    minHeight: optionHeight,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  text: text.body,
  current: { color: colours.blue },
  tickRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: 8 },
  ticked: { flexShrink: 1, fontSize: Size(13) },
});
