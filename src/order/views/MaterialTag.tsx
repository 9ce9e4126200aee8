import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { text } from '@/ui/text';

/** Whether the materials of an order or a line are there. */
export const MaterialTag = ({ satisfied }: { satisfied: boolean }) => (
  <Text style={[styles.tag, satisfied ? styles.satisfied : styles.short]}>
    {satisfied ? '材料满足' : '材料不满足'}
  </Text>
);

const styles = StyleSheet.create({
  tag: {
    ...text.tag,
    paddingHorizontal: 6,
    borderRadius: 3,
    lineHeight: Size(18),
    overflow: 'hidden',
  },
  satisfied: { color: '#58A0FF', backgroundColor: '#EEF5FF' },
  short: { color: '#FFA74A', backgroundColor: '#FFF5EA' },
});
