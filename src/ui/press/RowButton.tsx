import { Text, type ColorValue } from 'react-native';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { text as texts } from '../text';
import { buttonColour } from './buttonColour';
import { Touch, type TouchProps } from './Touch';

interface RowButtonProps extends Omit<TouchProps, 'style' | 'children'> {
  text: string;
  /** The next step of its card. */
  filled?: boolean;
  color?: ColorValue;
}

/** A small button on a card or in a row of a list. */
export function RowButton(props: RowButtonProps) {
  const { text, filled, color = buttonColour(props), ...touch } = props;
  return (
    <Touch
      hitSlop={{ top: 8, bottom: 8, left: 3, right: 3 }}
      {...touch}
      style={[basestyle.operaView, { borderColor: color }, filled && { backgroundColor: color }]}
    >
      <Text style={[texts.note, { color: filled ? colours.white : color }]}>{text}</Text>
    </Touch>
  );
}
