import { StyleSheet, View } from 'react-native';
import { IconFont } from '../../IconFont';
import { Touch } from '../../press/Touch';

/** Of a node that is not chosen itself, something below it may be. */
export type ChoiceState = 'chosen' | 'partly' | undefined;

interface CheckMarkProps {
  state: ChoiceState;
  isSingle?: boolean;
  onPress(): void;
}

export const CheckMark = ({ state, isSingle, onPress }: CheckMarkProps) => (
  <Touch
    accessibilityRole="checkbox"
    aria-checked={state === 'partly' ? 'mixed' : state === 'chosen'}
    style={styles.mark}
    onPress={onPress}
  >
    {state === 'partly' || (state && isSingle) ? (
      <View style={styles.box} />
    ) : (
      <IconFont
        name={state ? 'duoxuanxuanzhong' : 'duoxuandaixuan'}
        size={13}
        color={state ? '#58A0FF' : '#8F9BB5'}
      />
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
    backgroundColor: '#58A0FF',
  },
});
