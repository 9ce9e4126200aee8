import { Text, type ColorValue } from 'react-native';
import { AppColor } from '@/base/theme';
import { basestyle } from '../basestyle';
import { colours, linkColor } from '../colours';
import { text as texts } from '../text';
import { Touch, type TouchProps } from './Touch';

interface RowButtonProps extends Omit<TouchProps, 'style' | 'children'> {
  text: string;
  /** The next step of its card. */
  filled?: boolean;
  color?: ColorValue;
}

function usualColor({ text, filled, disabled }: RowButtonProps) {
  if (disabled) return colours.faint;
  if (text === '删除') return colours.red;
  return filled ? AppColor : linkColor();
}

/** A small button on a card or in a row of a list. */
export function RowButton(props: RowButtonProps) {
  const { text, filled, color = usualColor(props), ...touch } = props;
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
