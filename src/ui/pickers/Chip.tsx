/*
 * Draws a rounded button that shows whether it is chosen and tells screen readers the same. It
 * keeps no state: the owner passes `chosen` and changes it in answer to `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import { Touch } from '../press/Touch';

export interface ChipColours {
  activeBgColor?: string;
  activeTextColor?: string;
  inactiveBgColor?: string;
  inactiveTextColor?: string;
}

interface ChipProps extends ChipColours {
  text: ReactNode;
  chosen: boolean;
  /** One of several that can be chosen together. */
  isTick?: boolean;
  /** It looks as if nobody could choose it. */
  off?: boolean;
  /**
   * Follows `off` unless it is given. Alone, it stops presses and leaves the usual colours.
   */
  disabled?: boolean;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function Chip({
  text,
  chosen,
  isTick,
  off,
  disabled = off,
  onPress,
  activeBgColor = AppColor,
  activeTextColor = colours.white,
  inactiveBgColor = '#E8E8E8',
  inactiveTextColor = colours.ink,
  style,
  textStyle,
}: ChipProps) {
  // `off` comes before `chosen`, so a chosen chip that is off looks grey too, while `aria-checked`
  // still reports it as chosen. A chosen chip has its border in the background colour; otherwise
  // the outline shows.
  const [background, color, outline] = off
    ? ['#f5f5f5', '#CAD6E1', '#f5f5f5']
    : chosen
      ? [activeBgColor, activeTextColor, activeBgColor]
      : [inactiveBgColor, inactiveTextColor, colours.outline];
  return (
    <Touch
      disabled={disabled}
      role={isTick ? 'checkbox' : 'radio'}
      aria-checked={chosen}
      hitSlop={4}
      onPress={onPress}
      style={[chipStyles.chip, { backgroundColor: background, borderColor: outline }, style]}
    >
      <Text style={[chipStyles.text, { color }, textStyle]}>{text}</Text>
    </Touch>
  );
}

/**
 * Exported because the owner of a group lays its chips out with `chips`.
 */
export const chipStyles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 32,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 13,
    borderWidth: 1,
    borderRadius: 16,
  },
  text: { fontSize: Size(13), lineHeight: Size(18) },
});
