/*
 * Draws a button that shares the width of a bar with its neighbours. One tone serves border, fill
 * and label, and the context `StandsAlone` tells it from above whether to use the larger text.
 */
import { createContext, use } from 'react';
import { StyleSheet, Text, type ColorValue } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { colours } from '../colours';
import { text as texts } from '../text';
import { buttonColour } from './buttonColour';
import { Touch, type TouchProps } from './Touch';

interface FootButtonProps extends Omit<TouchProps, 'children'> {
  text: string;
  /** The main one of its bar. */
  filled?: boolean;
  color?: ColorValue;
}

/** Whether a button has its bar for itself. It then looks like a `CusBottomButton`. */
export const StandsAlone = createContext(false);

/** A button in a `FootBar`. */
export function FootButton(props: FootButtonProps) {
  // `buttonColour` gets all the props, since text, `filled` and `disabled` decide together. It
  // counts only if the caller gives no `color`.
  const { text, filled, color = buttonColour(props), style, ...touch } = props;
  // Being disabled wins even over a colour that the caller chose.
  const tone = touch.disabled ? colours.faint : color;
  const isAlone = use(StandsAlone);
  return (
    <Touch
      {...touch}
      style={[styles.button, { borderColor: tone }, filled && { backgroundColor: tone }, style]}
    >
      <Text
        numberOfLines={1}
        style={[texts.body, isAlone && styles.large, { color: filled ? colours.white : tone }]}
      >
        {text}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 64,
    maxWidth: 0.7 * screenWidth,
    height: 40,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 5,
  },
  large: { fontSize: Size(16), lineHeight: Size(22) },
});
