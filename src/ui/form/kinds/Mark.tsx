import { StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '../../IconFont';
import { Touch } from '../../press/Touch';

interface MarkProps {
  name: 'plus-circle' | 'minus-circle';
  color: string;
  label: string;
  onPress(): void;
}

/** Adds an entry, or takes one away. */
export const Mark = ({ name, color, label, onPress }: MarkProps) => (
  <Touch onPress={onPress} aria-label={label} style={styles.mark}>
    <IconFont name={name} size={Size(18)} color={color} />
  </Touch>
);

const styles = StyleSheet.create({
  mark: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
