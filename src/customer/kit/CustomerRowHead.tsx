import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { StateTag } from '@/ui/marks/StateTag';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface RowIconProps {
  name: GlyphName;
  label: string;
  onPress(): void;
}

/** What can be done with the customer of a row. */
export const RowIcon = ({ name, label, onPress }: RowIconProps) => (
  <Touch aria-label={label} hitSlop={6} onPress={onPress} style={styles.button}>
    <IconFont name={name} size={Size(16)} color={colours.blue} />
  </Touch>
);

interface CustomerRowHeadProps {
  name?: string;
  type?: string;
  /** Further tags behind the type. */
  tags?: ReactNode;
  /** Stand at the right. */
  children?: ReactNode;
}

/** The first line of a customer in a list. */
export const CustomerRowHead = ({ name, type, tags, children }: CustomerRowHeadProps) => (
  <View style={styles.head}>
    <IconFont name="kehu1" size={Size(18)} color={colours.blue} />
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <StateTag outlined text={type} color={colours.blue} />
    {tags}
    <View style={styles.buttons}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...text.heading, flexShrink: 1 },
  buttons: { flexDirection: 'row', marginLeft: 'auto' },
  button: { minWidth: 32, minHeight: 32, alignItems: 'center', justifyContent: 'center' },
});
