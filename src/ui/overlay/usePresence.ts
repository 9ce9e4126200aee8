import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { spendTap } from '@/base/taps';

/**
 * Keeps a thing drawn until it has gone out of sight. `shown` runs from 0 to 1 and back. `content` is what to draw:
 * many owners drop theirs in the moment in which they close, so the last one goes out of sight.
 */
export function usePresence<T>(visible: boolean, duration: number, newest: T) {
  const [present, setPresent] = useState(visible);
  const [shown] = useState(() => new Animated.Value(0));
  const last = useRef(newest);
  if (visible && !present) setPresent(true);
  useEffect(() => {
    if (visible) last.current = newest;
  });
  // A question is there from its first moment, and opens under the finger like any other.
  const wasVisible = useRef(false);
  useEffect(() => {
    if (visible !== wasVisible.current) spendTap();
    wasVisible.current = visible;
  }, [visible]);
  useEffect(() => {
    if (!present) return;
    const move = Animated.timing(shown, {
      toValue: visible ? 1 : 0,
      duration,
      easing: Easing.out(Easing.quad),
      useNativeDriver: true,
    });
    move.start(({ finished }) => finished && !visible && setPresent(false));
    return () => move.stop();
  }, [visible, present, duration, shown]);
  return { present, shown, content: visible ? newest : last.current };
}
