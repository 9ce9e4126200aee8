import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ColorValue } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { Touch } from '../press/Touch';
import { text } from '../text';

interface MenuRowProps {
  icon: GlyphName;
  iconSize?: number;
  iconColor?: string;
  title: string;
  titleColor?: ColorValue;
  subtitle?: string;
  /** Stands in front of the arrow: how much waits there. */
  note?: ReactNode;
  arrowColor?: string;
  onPress(): void;
}

/** An entry of a menu whose entries lie below each other on a card. */
export const MenuRow = ({
  icon,
  iconSize = Size(22),
  iconColor = AppColor,
  title,
  titleColor = colours.ink,
  subtitle,
  note,
  arrowColor = colours.faint,
  onPress,
}: MenuRowProps) => (
  <Touch style={styles.row} onPress={onPress}>
    <View style={styles.icon}>
      <IconFont name={icon} size={iconSize} color={iconColor} />
    </View>
    <View style={styles.words}>
      <Text numberOfLines={1} style={[text.body, { color: titleColor }]}>
        {title}
      </Text>
      {subtitle && (
        <Text numberOfLines={1} style={text.note}>
          {subtitle}
        </Text>
      )}
    </View>
    {note}
    <IconFont name="liebiaoxiangyou" size={Size(24)} color={arrowColor} />
  </Touch>
);

const styles = StyleSheet.create({
  // The line over the first one lies outside of the card, which cuts it off.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    marginTop: -StyleSheet.hairlineWidth,
    paddingLeft: 14,
    paddingRight: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  icon: { width: Size(26), alignItems: 'center' },
  words: { flex: 1, gap: 2, marginLeft: 12, paddingVertical: 8 },
});
