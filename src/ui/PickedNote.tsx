import { StyleSheet, Text } from 'react-native';
import type { Choice } from '@/kit/Choice';
import { colours } from './colours';
import { Touch } from './press/Touch';
import { text } from './text';

/** How many rows are picked, also those that a search hides, with a way to drop them all. It stands at the foot. */
export const PickedNote = ({ choice }: { choice: Pick<Choice<any>, 'count' | 'clearPicked'> }) =>
  choice.count > 0 && (
    <Touch hitSlop={10} onPress={choice.clearPicked}>
      <Text style={text.label}>已选({choice.count})</Text>
      <Text style={styles.clear}>清空选择</Text>
    </Touch>
  );

const styles = StyleSheet.create({ clear: { ...text.label, color: colours.link } });
