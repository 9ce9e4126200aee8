import { StyleSheet, View } from 'react-native';
import { colours } from '../../colours';
import { Tick } from '../../marks/Tick';
import { Touch } from '../../press/Touch';

/** Of a node that is not chosen itself, something below it may be. */
export type ChoiceState = 'chosen' | 'partly' | undefined;

interface CheckMarkProps {
  /** What it chooses. */
  name: string;
  state: ChoiceState;
  isSingle?: boolean;
  onPress(): void;
}

export const CheckMark = ({ name, state, isSingle, onPress }: CheckMarkProps) => (
  <Touch
    role="checkbox"
    aria-label={`选择${name}`}
    aria-checked={state === 'partly' ? 'mixed' : state === 'chosen'}
    style={styles.mark}
    onPress={onPress}
  >
    {state === 'partly' || (state && isSingle) ? (
      <View style={styles.box} />
    ) : (
      <Tick isOn={Boolean(state)} size={13} emptyColor="#8F9BB5" />
    )}
  </Touch>
);

const styles = StyleSheet.create({
  mark: { width: 30, height: 40, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 13,
    height: 13,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: '#8F9BB5',
    backgroundColor: colours.blue,
  },
});
