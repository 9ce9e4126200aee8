import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { NameBadge } from '@/ui/marks/NameBadge';
import { Touch } from '@/ui/press/Touch';

/** A row of a list from which a person is chosen. */
export const PersonRow = ({ name, onPress }: { name: string; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.row}>
    <NameBadge name={name} color="#58A0FF" />
    <Text style={styles.name}>{name.trim()}</Text>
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
    borderColor: '#E4E9F1',
    backgroundColor: '#fff',
  },
  name: { flex: 1, color: '#333', fontSize: Size(15), lineHeight: Size(21) },
});
