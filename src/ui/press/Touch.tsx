import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { useDelayed } from './useDelayed';
import { useLongPress } from './useLongPress';
import { useTaps } from './useTaps';

export interface TouchProps extends Omit<PressableProps, 'style' | 'children' | 'onPressOut'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  activeOpacity?: number;
  /** Buttons lie in it, such as those of a row. Then it is none itself, or a screen reader could not reach them. */
  holdsButtons?: boolean;
  /** How long the pressed look stays after a tap. */
  delayPressOut?: number;
  /** Runs when the pressed look ends. A finger that slides off has changed its mind: nothing runs. */
  onPressOut?(): void;
}

/** A text input inside keeps the taps that hit it. The phone sees to that by itself, the browser does not. */
const meantForInput = ({ target }: GestureResponderEvent) =>
  /^(INPUT|TEXTAREA)$/.test((target as { tagName?: string } | null)?.tagName ?? '');

/** What answers to a finger. It dims while it is pressed. */
export function Touch({
  activeOpacity = 0.7,
  holdsButtons = false,
  delayPressOut = 0,
  onPress,
  onLongPress,
  onPressOut,
  style,
  ...rest
}: TouchProps) {
  const release = useDelayed(() => onPressOut?.(), delayPressOut);
  const takes = useTaps();
  const hold = useLongPress(onLongPress);
  return (
    <Pressable
      accessible={!holdsButtons}
      role={holdsButtons ? undefined : 'button'}
      {...rest}
      {...hold}
      onPress={(event) => {
        if (meantForInput(event) || !takes(event)) return;
        onPress?.(event);
        release.start();
      }}
      style={({ pressed }) => [style, (pressed || release.waiting) && { opacity: activeOpacity }]}
    />
  );
}
