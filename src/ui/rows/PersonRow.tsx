import { StyleSheet, Text } from 'react-native';
import { colours } from '../colours';
import { NameBadge } from '../marks/NameBadge';
import { Touch } from '../press/Touch';
import { text } from '../text';

/** A row of a list from which a person is chosen. */
export const PersonRow = ({ name, onPress }: { name?: string | null; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.row}>
    <NameBadge name={name} color={colours.blue} />
    <Text style={[text.body, styles.name]}>{String(name ?? '').trim()}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  name: { flex: 1 },
});
