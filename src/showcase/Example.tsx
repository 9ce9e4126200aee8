import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

/** One state of a component, under its name. */
export const Example = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.example}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

interface PressProps {
  text: string;
  onPress(): void;
  /** What came of it. */
  children?: ReactNode;
}

/** Opens something that shows only on a tap. */
export const Press = ({ text, onPress, children }: PressProps) => (
  <Pressable onPress={onPress} style={styles.press}>
    <Text style={styles.pressText}>{text}</Text>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  example: { paddingVertical: 12, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  title: { ...text.note, marginBottom: 8, marginHorizontal: 12 },
  press: {
    marginHorizontal: 12,
    marginVertical: 4,
    padding: 10,
    borderRadius: 6,
    backgroundColor: '#eef3fc',
  },
  pressText: { color: '#2078fe' },
});
