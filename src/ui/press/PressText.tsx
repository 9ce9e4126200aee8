import { Text, type TextProps } from 'react-native';
import { useTaps } from './useTaps';

interface PressTextProps extends Omit<TextProps, 'onPress'> {
  onPress?(): void;
}

/** A text that answers to a finger, where a `Touch` has no room: it may stand inside another text. */
export function PressText({ onPress, ...rest }: PressTextProps) {
  const takes = useTaps();
  return <Text {...rest} onPress={onPress && ((event) => takes(event) && onPress())} />;
}
