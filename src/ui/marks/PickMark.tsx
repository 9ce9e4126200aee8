import { Touch } from '../press/Touch';
import { Tick } from './Tick';

interface PickMarkProps {
  /** What is picked. */
  name: string;
  isPicked?: boolean;
  onPress?(): void;
}

/** Picks a row that answers to other taps as well. */
export const PickMark = ({ name, isPicked = false, onPress }: PickMarkProps) => (
  <Touch aria-label={`选择${name}`} role="checkbox" aria-checked={isPicked} hitSlop={12} onPress={onPress}>
    <Tick isOn={isPicked} />
  </Touch>
);
