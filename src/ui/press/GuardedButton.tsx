import { useState } from 'react';
import { StyleSheet, Text, type ColorValue, type StyleProp, type TextStyle } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import type { PressLock } from './PressLock';
import { Touch, type TouchProps } from './Touch';

type Lock = Pick<PressLock, 'take' | 'free'>;

export interface GuardedButtonProps extends TouchProps {
  text?: string | number | null;
  /** Runs unless the button is locked. Other actions are not guarded. What comes to `false` may be tried again at once. */
  onClick?(): unknown;
  titleColor?: string;
  textStyle?: StyleProp<TextStyle>;
  backgroundColor?: ColorValue;
  /** The label grows with the phone's own texts, unless it says no. */
  allowFontScaling?: boolean;
}

/** A button that sends something. Its lock keeps a second tap from sending it again. */
export const GuardedButton = ({
  lock,
  text,
  onClick,
  titleColor = colours.white,
  textStyle,
  style,
  onPress,
  children,
  backgroundColor = AppColor,
  allowFontScaling,
  ...rest
}: GuardedButtonProps & { lock: Lock }) => {
  const [attempts, setAttempts] = useState(0);
  /** Gaps in a form are soon filled: the button must neither be dead by then nor look so. */
  const attempt = async () => {
    if ((await onClick?.()) !== false) return;
    lock.free();
    setAttempts((count) => count + 1);
  };
  return (
    <Touch
      // A new one doesn't look pressed any more.
      key={attempts}
      {...rest}
      onPress={(event) => {
        if (onClick && lock.take()) void attempt();
        onPress?.(event);
      }}
      style={[styles.button, { backgroundColor: rest.disabled ? '#ccc' : backgroundColor }, style]}
    >
      {children ?? (
        <Text
          numberOfLines={1}
          allowFontScaling={allowFontScaling}
          style={[styles.text, { color: titleColor }, textStyle]}
        >
          {text ?? '确认'}
        </Text>
      )}
    </Touch>
  );
};

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 0.7 * screenWidth,
    height: 40,
    paddingHorizontal: 8,
    borderRadius: 5,
  },
  text: { fontSize: Size(16) },
});
