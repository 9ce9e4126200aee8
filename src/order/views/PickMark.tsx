import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';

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
