import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { Touch } from '@/ui/press/Touch';

export const Chips = ({ children }: { children: ReactNode }) => <View style={styles.chips}>{children}</View>;

interface ChipProps {
  text: string;
  hint?: string;
  chosen: boolean;
  /** Of a chosen chip: the ground and the text. */
  colors: [ground: string, text: string];
  /** Whether other chips can be chosen beside it. */
  several?: boolean;
  disabled?: boolean | number;
  onPress(): void;
}

export function Chip({ text, hint, chosen, colors, several, disabled, onPress }: ChipProps) {
  const [ground, color] = chosen ? colors : ['#F1F4F8', '#A3B5C4'];
  return (
    <Touch
      disabled={Boolean(disabled)}
      role={several ? 'checkbox' : 'radio'}
      aria-checked={chosen}
      hitSlop={4}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: ground }]}
    >
      <Text style={[styles.text, { color }]}>
        {text}
        {hint && !chosen ? <Text style={styles.hint}>{` ${hint}`}</Text> : null}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  chip: {
    maxWidth: '100%',
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 4,
  },
  text: { fontSize: Size(13), lineHeight: Size(18) },
  hint: { fontSize: Size(11) },
});
