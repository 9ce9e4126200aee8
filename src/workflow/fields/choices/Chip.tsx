import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { Chip as PlainChip, chipStyles } from '@/ui/pickers/Chip';

export const Chips = ({ children }: { children: ReactNode }) => (
  <View style={chipStyles.chips}>{children}</View>
);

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

export const Chip = ({ text, hint, chosen, colors, several, disabled, onPress }: ChipProps) => (
  <PlainChip
    text={
      <>
        {text}
        {hint && !chosen ? <Text style={styles.hint}>{` ${hint}`}</Text> : null}
      </>
    }
    chosen={chosen}
    isTick={several}
    disabled={Boolean(disabled)}
    onPress={onPress}
    activeBgColor={colors[0]}
    activeTextColor={colors[1]}
    inactiveBgColor="#F1F4F8"
    inactiveTextColor="#A3B5C4"
    style={styles.chip}
  />
);

const styles = StyleSheet.create({
  chip: { paddingVertical: 6, borderRadius: 4 },
  hint: { fontSize: Size(11) },
});
