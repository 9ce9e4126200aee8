import { useRef } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';
import { endSlide } from '@/base/taps';

/**
 * What a `Pressable` needs for a long press. When the finger is lifted after one, a browser takes that for a tap on
 * whatever has opened under it meanwhile, such as a menu.
 */
export function useLongPress(onLongPress: PressableProps['onLongPress']) {
  const isHeld = useRef(false);
  if (!onLongPress) return {};
  return {
    onLongPress(event: GestureResponderEvent) {
      isHeld.current = true;
      onLongPress(event);
    },
    onPressOut() {
      if (isHeld.current) endSlide();
      isHeld.current = false;
    },
  };
}
