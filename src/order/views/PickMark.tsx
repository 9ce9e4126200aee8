import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

interface PickMarkProps {
  /** What is picked. */
  name: string;
  isPicked?: boolean;
  onPress?(): void;
}

/** The mark alone, where all around it answers to the tap. */
export const Tick = ({ isPicked }: { isPicked: boolean }) => (
  <IconFont
    name={isPicked ? 'duoxuanxuanzhong' : 'duoxuandaixuan'}
    size={18}
    color={isPicked ? '#58A0FF' : '#9FB2C4'}
  />
);

/** Picks a row that answers to other taps as well. */
export const PickMark = ({ name, isPicked = false, onPress }: PickMarkProps) => (
  <Touch
    accessibilityLabel={`选择${name}`}
    accessibilityRole="checkbox"
    aria-checked={isPicked}
    hitSlop={12}
    onPress={onPress}
  >
    <Tick isPicked={isPicked} />
  </Touch>
);
