import type { StyleProp, TextStyle } from 'react-native';
import { colours } from '../colours';
import { IconFont } from '../IconFont';

interface TickProps {
  isOn: boolean;
  size?: number;
  color?: string;
  /** While there is no tick in it. */
  emptyColor?: string;
  style?: StyleProp<TextStyle>;
}

/** The box in front of a choice, ticked or empty. What stands around it answers to the tap. */
export const Tick = ({
  isOn,
  size = 18,
  color = colours.blue,
  emptyColor = colours.faint,
  style,
}: TickProps) => (
  <IconFont
    name={isOn ? 'duoxuanxuanzhong' : 'duoxuandaixuan'}
    size={size}
    color={isOn ? color : emptyColor}
    style={style}
  />
);
