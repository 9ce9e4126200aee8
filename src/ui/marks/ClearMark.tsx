import { Size } from '@/base/constStr';
import { colours } from '../colours';
import { IconFont } from '../IconFont';

interface ClearMarkProps {
  /** What is typed. While there is nothing to empty the mark is not there. */
  value: string;
  onPress(): void;
}

/** Stands behind a text input and empties it. */
export const ClearMark = ({ value, onPress }: ClearMarkProps) =>
  value ? (
    <IconFont name="shanchu" color={colours.faint} size={Size(17)} aria-label="清空" onPress={onPress} />
  ) : null;
