import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { takeTap } from '@/base/taps';

/** Tells which taps are meant for a thing: not the second half of a double tap that began before it was there. */
export function useTaps() {
  const [bornAt] = useState(() => performance.now());
  return ({ nativeEvent }: GestureResponderEvent) => takeTap(nativeEvent, bornAt);
}
