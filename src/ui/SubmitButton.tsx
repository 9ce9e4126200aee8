import { useState } from 'react';
import { GuardedButton, type GuardedButtonProps } from './press/GuardedButton';
import { PressLock } from './press/PressLock';

/** A button that sends a form. It ignores its own further presses for a second. */
export function SubmitButton(props: GuardedButtonProps) {
  const [lock] = useState(() => new PressLock(1000));
  return <GuardedButton delayPressOut={1000} {...props} lock={lock} />;
}
