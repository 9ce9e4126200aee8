import { useRef } from 'react';
import { Switch, View, type GestureResponderEvent, type SwitchProps } from 'react-native';
import { spendTap } from '@/base/taps';
import { colours } from '../colours';
import { useTaps } from './useTaps';

/** The browser's switch has another thumb when it is on. */
const inBrowser = { activeThumbColor: colours.white };

/** Turns something on and off. A double tap does so once. */
export function OnOffSwitch({ onValueChange, style, ...props }: SwitchProps) {
  const takes = useTaps();
  // The switch itself does not tell where it was touched.
  const touch = useRef<GestureResponderEvent>(null);
  const notePlace = (event: GestureResponderEvent) => {
    touch.current = event;
    return false;
  };
  const change = (isOn: boolean) => {
    const event = touch.current;
    touch.current = null;
    if (event && !takes(event)) return;
    spendTap();
    return onValueChange?.(isOn);
  };
  return (
    <View onStartShouldSetResponderCapture={notePlace} style={style}>
      <Switch
        trackColor={{ true: colours.green, false: colours.rule }}
        thumbColor={colours.white}
        {...inBrowser}
        {...props}
        onValueChange={change}
      />
    </View>
  );
}
