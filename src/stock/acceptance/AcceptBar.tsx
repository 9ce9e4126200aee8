import type { Choice } from '@/kit/Choice';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FootButton } from '@/ui/press/FootButton';
import type { OneKeyKind } from '../types';
import { oneKeyWords } from './posting';

interface AcceptBarProps<Row> {
  choice: Choice<Row, any>;
  rows: Row[];
  /** Takes what is picked out of the stock again, or sells it. */
  onOneKey(kind: OneKeyKind): unknown;
  /** Which of both can be done; both without it. */
  kinds?: OneKeyKind[];
  /** Missing where the goods are in the stock already. */
  onAccept?(): unknown;
}

/** What can be done with picked goods that wait for acceptance. */
export function AcceptBar<Row>({ onOneKey, kinds = [0, 1], onAccept, ...picks }: AcceptBarProps<Row>) {
  const button = (text: string, act: () => unknown, filled?: boolean) => (
    <FootButton key={text} text={text} filled={filled} delayPressOut={500} onPressOut={() => void act()} />
  );
  return (
    <ChoiceBar {...picks}>
      {kinds.map((kind) => button(oneKeyWords[kind], () => onOneKey(kind)))}
      {onAccept && button('确认验收', onAccept, true)}
    </ChoiceBar>
  );
}
