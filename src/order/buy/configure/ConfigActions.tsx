import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface ActionProps {
  icon?: GlyphName;
  text: string;
  onPress(): void;
}

/** Acts once the finger has been off it for a moment. By then an input that was still typed in has told its text. */
const Action = ({
  onPress,
  style,
  children,
}: Pick<ActionProps, 'onPress'> & { style: object; children: ReactNode }) => (
  <Touch onPress={() => Keyboard.dismiss()} delayPressOut={500} onPressOut={onPress} style={style}>
    {children}
  </Touch>
);

/** An action of lesser weight: its icon above its text. */
export const SmallAction = ({ icon, text, onPress }: ActionProps & { icon: GlyphName }) => (
  <Action onPress={onPress} style={styles.small}>
    <IconFont name={icon} size={Size(18)} color={colours.label} />
    <Text style={styles.smallText}>{text}</Text>
  </Action>
);

/** The way to the cart, with what lies in it. */
export const CartAction = ({
  kinds,
  count,
  onPress,
}: {
  kinds: unknown;
  count: unknown;
  onPress(): void;
}) => (
  <Action onPress={onPress} style={styles.cart}>
    <IconFont name="gouwuche1" size={Size(20)} color={colours.label} />
    <View>
      <Text style={styles.smallText}>品类 {String(kinds)}</Text>
      <Text style={styles.smallText}>总数 {String(count)}</Text>
    </View>
  </Action>
);

export const LargeAction = ({ icon, text, onPress, color = AppColor }: ActionProps & { color?: string }) => (
  <Action onPress={onPress} style={[styles.large, { backgroundColor: color }]}>
    {icon && <IconFont name={icon} size={Size(15)} color={colours.white} />}
    <Text numberOfLines={1} style={styles.largeText}>
      {text}
    </Text>
  </Action>
);

export const ActionBar = ({ note, children }: { note?: string; children: ReactNode }) => (
  <FootBar above={note && <Text style={styles.note}>{note}</Text>} style={styles.bar}>
    {children}
  </FootBar>
);

const styles = StyleSheet.create({
  bar: { gap: 6, paddingHorizontal: 8 },
  note: { ...text.note, color: colours.red, textAlign: 'center' },
  small: { alignItems: 'center', justifyContent: 'center', minWidth: 40, minHeight: 40 },
  smallText: text.note,
  cart: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40, paddingRight: 4 },
  large: {
    flex: 1,
    flexDirection: 'row',
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    paddingHorizontal: 4,
    borderRadius: 5,
  },
  largeText: { ...text.body, flexShrink: 1, color: colours.white },
});
