import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

interface SelectLineProps {
  text: string;
  placeholder: string;
  onPress(): void;
}

/** A value that is chosen somewhere else. */
export const SelectLine = ({ text, placeholder, onPress }: SelectLineProps) => (
  <Touch onPress={onPress} style={styles.line}>
    <Text style={[styles.text, !text && styles.placeholder]}>{text || placeholder}</Text>
    <IconFont name="drop-down" size={Size(12)} color="#8F9BB5" />
  </Touch>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: '#D6DFEA',
    borderRadius: 4,
  },
  text: { flex: 1, color: '#333', fontSize: Size(13), lineHeight: Size(18) },
  placeholder: { color: '#B4BECC' },
});
