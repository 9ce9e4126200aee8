/*
 * Draws a full-width button with a horizontal gradient inside a `FootBar`. Presses go through
 * `GuardedButton`, which gets the lock that this module makes once and shares between all buttons
 * of this kind.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { FootBar } from '@/ui/FootBar';
import { GuardedButton } from '@/ui/press/GuardedButton';
import { kitLockFor } from './kitLock';

interface CusBottomButtonProps {
  text?: string;
  onClick?(): void;
  /** From left to right. */
  colors?: readonly [string, string];
  /**
   * Goes to the bar around the button, not to the button itself.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Is handed to the guarded button and also draws the gradient at half opacity.
   */
  disabled?: boolean;
}

/**
 * One number for the lock and for `delayPressOut`, so a change here reaches both.
 */
const locked = 3000;
const lock = kitLockFor(locked);

/** The wide button at the foot of a form. */
export const CusBottomButton = ({
  text = '确认',
  onClick,
  colors = ['#68BFFF', '#3689F5'],
  style,
  disabled,
}: CusBottomButtonProps) => (
  <FootBar style={style}>
    <GuardedButton {...{ lock, onClick, disabled }} delayPressOut={locked} style={styles.button}>
      <LinearGradient
        colors={colors}
        start={[0, 0]}
        end={[1, 0]}
        style={[styles.face, disabled && styles.off]}
      >
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      </LinearGradient>
    </GuardedButton>
  </FootBar>
);

const styles = StyleSheet.create({
  button: { width: '100%', height: 50, paddingHorizontal: 0, backgroundColor: 'transparent' },
  face: { width: '100%', height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  off: { opacity: 0.5 },
  text: { color: '#fff', fontSize: Size(16), fontWeight: '500' },
});
