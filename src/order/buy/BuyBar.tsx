import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { Touch } from '@/ui/press/Touch';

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
export const BuyBar = ({ totals, buttons, children }: BuyBarProps) => (
  <View style={[styles.bar, basestyle.bottomPadding]}>
    <View style={styles.totals}>
      {totals.map(({ title, value, isPrice }, index) => (
        <Text key={index} style={styles.text}>
          {title}
          <Text style={[styles.value, isPrice && styles.price]}>{value}</Text>
        </Text>
      ))}
    </View>
    <View style={basestyle.horizontal}>
      <View style={styles.front}>{children}</View>
      {buttons.map(({ text, onPress }, index) => {
        const isMain = index === buttons.length - 1;
        return (
          <Touch
            key={text}
            delayPressOut={500}
            onPressOut={onPress}
            style={[styles.button, isMain ? { backgroundColor: AppColor } : styles.plain]}
          >
            <Text style={[styles.buttonText, isMain && basestyle.colorfff]}>{text}</Text>
          </Touch>
        );
      })}
    </View>
  </View>
);

/** Places a floating button so that it stays above the bar. */
export const aboveBuyBar = { bottom: 120 };

const styles = StyleSheet.create({
  bar: { gap: 4, paddingTop: 8, paddingHorizontal: 12, backgroundColor: '#fff' },
  totals: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14 },
  text: { color: '#888', fontSize: Size(12), lineHeight: Size(18) },
  value: { color: '#333', fontWeight: 'bold' },
  price: { color: '#FF3B30' },
  front: { flex: 1 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 84,
    height: 40,
    marginLeft: 10,
    paddingHorizontal: 14,
    borderRadius: 20,
  },
  plain: { borderWidth: 1, borderColor: '#D6DFEA' },
  buttonText: { color: '#333', fontSize: Size(14) },
});
