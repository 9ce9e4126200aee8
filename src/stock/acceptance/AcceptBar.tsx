import type { Choice } from '@/kit/Choice';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FootButton } from '@/ui/press/FootButton';
import type { OneKeyKind } from '../contract';
import { oneKeyWords } from './posting';

interface AcceptBarProps<Row> {
  choice: Choice<Row, any>;
  rows: Row[];
  /** Takes what is picked out of the stock again, or sells it. */
  onOneKey(kind: OneKeyKind): unknown;
  onAccept(): unknown;
}

/** What can be done with picked goods that wait for acceptance. */
export function AcceptBar<Row>({ onOneKey, onAccept, ...picks }: AcceptBarProps<Row>) {
  const button = (text: string, act: () => unknown, filled?: boolean) => (
    <FootButton text={text} filled={filled} delayPressOut={500} onPressOut={() => void act()} />
  );
  return (
    <ChoiceBar {...picks}>
      {button(oneKeyWords[0], () => onOneKey(0))}
      {button(oneKeyWords[1], () => onOneKey(1))}
      {button('确认验收', onAccept, true)}
    </ChoiceBar>
  );
}
