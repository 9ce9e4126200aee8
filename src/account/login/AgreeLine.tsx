import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface AgreeLineProps {
  checked: boolean;
  onToggle(): void;
  text: string;
  /** Links to what the user agrees to. */
  children: ReactNode;
}

/** A box to tick, and what ticking it means. */
export const AgreeLine = ({ checked, onToggle, text, children }: AgreeLineProps) => (
  <View style={styles.line}>
    <Touch role="checkbox" aria-checked={checked} hitSlop={4} onPress={onToggle} style={styles.part}>
      <Tick isOn={checked} size={Size(16)} color="#2d83f6" emptyColor="#2d83f6" style={styles.box} />
      <Text style={styles.text}>{text}</Text>
    </Touch>
    {children}
  </View>
);

export const AgreeLink = ({ text, onPress }: { text: string; onPress(): void }) => (
  <Touch role="link" onPress={onPress} style={styles.part}>
    <Text style={[styles.text, styles.link]}>{text}</Text>
  </Touch>
);

export const AgreeText = ({ text }: { text: string }) => <Text style={styles.text}>{text}</Text>;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  part: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  box: { marginRight: 6 },
  text: text.label,
  link: { color: colours.link },
});
