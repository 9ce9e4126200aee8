import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { beats, type Beat, type BeatingProps } from './beats';

/** The browser beats by itself, without a script that could stutter. */
const keyframes = ({ period, peak, low, moves }: Beat) => {
  const at = (size: number) => (moves === 'opacity' ? { opacity: size } : { transform: `${moves}(${size})` });
  return {
    animationKeyframes: {
      '0%': at(low),
      [`${100 * peak}%`]: at(1),
      [`${200 * peak}%`]: at(low),
      '100%': at(low),
    },
    animationDuration: `${period}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle;
};

const styles = StyleSheet.create({
  wave: keyframes(beats.wave),
  bounce: keyframes(beats.bounce),
  fade: keyframes(beats.fade),
});

export const Beating = ({ beat, phase, style }: BeatingProps & { style: StyleProp<ViewStyle> }) => (
  <View style={[style, styles[beat], { animationDelay: `${-phase * beats[beat].period}ms` } as ViewStyle]} />
);
