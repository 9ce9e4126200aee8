import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { beats, type Beat, type BeatingProps } from './beats';

/** A piece of a spinner that beats for as long as it is there, also while scripts are busy. */
export function Beating({ beat, phase, style }: BeatingProps & { style: StyleProp<ViewStyle> }) {
  const { period, peak, low, moves }: Beat = beats[beat];
  const [clock] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turns = Animated.loop(
      Animated.timing(clock, { toValue: 1, duration: period, easing: Easing.linear, useNativeDriver: true }),
    );
    turns.start();
    return () => turns.stop();
  }, [clock, period]);
  const size = Animated.modulo(Animated.add(clock, phase), 1).interpolate({
    inputRange: [0, peak, 2 * peak, 1],
    outputRange: [low, 1, low, low],
  });
  const moved = {
    opacity: { opacity: size },
    scale: { transform: [{ scale: size }] },
    scaleY: { transform: [{ scaleY: size }] },
  }[moves];
  return <Animated.View style={[style, moved]} />;
}
