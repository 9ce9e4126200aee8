import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';

interface SelectMarkProps {
  /** What is picked. */
  name?: string;
  /** How much of it is: a kit and an order can be picked in part. */
  mark: 'all' | 'some' | 'none';
  onPress(): void;
}

/** Picks a line, a kit or an order, or takes it out. */
export const SelectMark = ({ name = '', mark, onPress }: SelectMarkProps) => (
  <Touch
    role="checkbox"
    aria-label={`选择${name}`}
    aria-checked={mark === 'some' ? 'mixed' : mark === 'all'}
    hitSlop={12}
    onPress={onPress}
  >
    <Tick isOn={mark !== 'none'} color={mark === 'some' ? colours.orange : colours.blue} />
  </Touch>
);
