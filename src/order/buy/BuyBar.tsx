import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';

export interface Total {
  title?: string;
  value: string | number;
  isPrice?: boolean;
}

interface BuyBarProps {
  totals: Total[];
  /** Stands in front of the buttons. */
  children?: ReactNode;
  /** The last one is the main one. */
  buttons: { text: string; onPress(): void }[];
}

/** The foot of a list of products: what is wanted of them, and what can be done with it. */
export function BuyBar({ totals, buttons, children }: BuyBarProps) {
  const wanted = (
    <View style={styles.totals}>
      {totals.map(({ title, value, isPrice }, index) => (
        <Text key={index} style={styles.text}>
          {title}
          <Text style={[styles.value, isPrice && styles.price]}>{value}</Text>
        </Text>
      ))}
    </View>
  );
  return (
    <FootBar above={children && wanted} lead={children ?? wanted}>
      {buttons.map(({ text, onPress }, index) => (
        <FootButton
          key={text}
          text={text}
          filled={index === buttons.length - 1}
          delayPressOut={500}
          onPressOut={onPress}
        />
      ))}
    </FootBar>
  );
}

/** Places a floating button so that it stays above the bar. */
export const aboveBuyBar = { bottom: 120 };

const styles = StyleSheet.create({
  totals: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14 },
  text: text.note,
  value: { color: colours.ink, fontWeight: 'bold' },
  price: { color: colours.red },
});
