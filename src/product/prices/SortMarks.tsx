import { StyleSheet, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';

const colourOf = (isLit: boolean) => (isLit ? '#58a0ff' : '#bfdbff');

/** Tells by which way a column is sorted, if it is. */
export const SortMarks = ({ direction }: { direction?: 'asc' | 'desc' }) => (
  <View style={styles.marks}>
    <IconFont name="sanjiaoxing" size={8} color={colourOf(direction === 'asc')} style={styles.up} />
    <IconFont name="sanjiaoxingxia" size={8} color={colourOf(direction === 'desc')} />
  </View>
);

const styles = StyleSheet.create({ marks: { gap: 1 }, up: { transform: [{ rotate: '180deg' }] } });
