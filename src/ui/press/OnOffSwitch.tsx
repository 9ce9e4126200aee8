import { Switch, type SwitchProps } from 'react-native';
import { colours } from '../colours';

/** The browser's switch has another thumb when it is on. */
const inBrowser = { activeThumbColor: colours.white };

/** Turns something on and off. */
export const OnOffSwitch = (props: SwitchProps) => (
  <Switch
    trackColor={{ true: colours.green, false: colours.rule }}
    thumbColor={colours.white}
    {...inBrowser}
    {...props}
  />
);
