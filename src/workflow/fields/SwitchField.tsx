import { useState } from 'react';
import { isIOS } from '@/base/constStr';
import { OnOffSwitch } from '@/ui/press/OnOffSwitch';
import { FieldRow } from './FieldRow';
import type { FormItem, SwitchValue } from './FormItem';
import { chosenText } from './shownValue';

const on: SwitchValue = { id: '2', text: '是' };
const off: SwitchValue = { id: '1', text: '否' };

/** Yes or no. What it shows at first comes from the form, from then on it is its own. */
export function SwitchField(item: Partial<FormItem>) {
  const [isOn, setIsOn] = useState(chosenText(item.content) === on.text);
  const toggle = () => {
    setIsOn(!isOn);
    item.onclick?.(isOn ? off : on);
  };
  return (
    <FieldRow item={item} star={false} hint={`  (${item.subTitle ?? ''})`}>
      <OnOffSwitch
        value={isOn}
        onValueChange={toggle}
        disabled={Boolean(item.disabled)}
        trackColor={{ true: '#36D9AD', false: '#D5DDE6' }}
        accessibilityLabel={item.title}
        style={[{ marginLeft: 'auto' }, isIOS && { transform: [{ scale: 0.6 }] }]}
      />
    </FieldRow>
  );
}
