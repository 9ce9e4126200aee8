import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface SelectLineProps {
  text: string;
  placeholder: string;
  onPress(): void;
}

/** A value that is chosen somewhere else. */
export const SelectLine = ({ text, placeholder, onPress }: SelectLineProps) => (
  <Touch onPress={onPress} style={styles.line}>
    <Text style={[styles.text, !text && styles.placeholder]}>{text || placeholder}</Text>
    <IconFont name="drop-down" size={Size(12)} color={colours.faint} />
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
    borderColor: colours.outline,
    borderRadius: 4,
  },
  text: { ...text.value, flex: 1 },
  placeholder: { color: colours.hint },
});
