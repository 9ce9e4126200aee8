import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** A titled third of a row, or two. */
export const Cell = ({ title, wide, children }: { title: string; wide?: boolean; children: ReactNode }) => (
  <View style={[styles.cell, wide && styles.wide]}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

export const Field = ({ editable = true, ...input }: TextInputProps) => (
  <TextInput
    {...input}
    editable={editable}
    allowFontScaling={false}
    placeholderTextColor={colours.hint}
    style={[styles.field, !editable && styles.fixed]}
  />
);

interface ChoicesProps<Value extends string> {
  options: readonly { title: string; value: Value }[];
  value?: string | null;
  disabled?: boolean;
  onPick(value: Value): void;
}

export const Choices = <Value extends string>({ options, value, disabled, onPick }: ChoicesProps<Value>) => (
  <View style={styles.choices}>
    {options.map((option) => {
      const chosen = option.value === value;
      return (
        <Touch
          key={option.value}
          role="radio"
          aria-checked={chosen}
          disabled={disabled}
          hitSlop={4}
          onPress={() => onPick(option.value)}
          style={styles.choice}
        >
          <LinearGradient
            colors={chosen ? ['#F2F8FF', '#DCECFF'] : ['#FAFBFC', '#F1F3F6']}
            style={[styles.face, chosen && styles.chosen]}
          >
            <Text numberOfLines={1} style={[styles.choiceText, chosen && styles.chosenText]}>
              {option.title}
            </Text>
          </LinearGradient>
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  cell: { width: '33.33%', justifyContent: 'space-between', gap: 6, paddingHorizontal: 4 },
  wide: { width: '66.66%' },
  title: text.note,
  field: {
    ...text.input,
    height: 36,
    paddingHorizontal: 8,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
  },
  fixed: { borderColor: colours.rule, backgroundColor: colours.tint, color: colours.label },
  choices: { flexDirection: 'row', gap: 8 },
  choice: { flex: 1 },
  face: {
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
  },
  chosen: { borderColor: colours.blue },
  choiceText: text.label,
  chosenText: { color: colours.blue },
});
