import type { StyleProp, ViewStyle } from 'react-native';
import { FootBar } from './FootBar';
import { GuardedButton, type GuardedButtonProps } from './press/GuardedButton';
import { PressLock } from './press/PressLock';

interface CusBottomButtonProps extends Omit<GuardedButtonProps, 'style' | 'textStyle'> {
  btnStyle?: StyleProp<ViewStyle>;
  /** The bar around the button. */
  style?: StyleProp<ViewStyle>;
}

/** One for all of them, so that an impatient second tap does not hit the button of the next screen. */
export const bottomLock = new PressLock(3000);

/** The button in the bar at the foot of a screen. */
export const CusBottomButton = ({ btnStyle, style, ...button }: CusBottomButtonProps) => (
  <FootBar style={style}>
    <GuardedButton delayPressOut={3000} {...button} style={btnStyle} lock={bottomLock} />
  </FootBar>
);
