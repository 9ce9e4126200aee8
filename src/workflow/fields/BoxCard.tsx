import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { fieldStyles } from './FieldRow';

interface BoxCardProps {
  /** Of the list box. */
  title: string;
  /** The row's place among the others. */
  index: number;
  disabled?: boolean | number;
  /** Takes the row away. */
  onDelete?(): void;
  /** Adds another below it. */
  onAdd?(): void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of one row of a list box. */
export const BoxCard = ({ title, index, disabled, onDelete, onAdd, style, children }: BoxCardProps) => (
  <View style={[cardStyles.card, style]}>
    <View style={styles.header}>
      <Text style={[styles.title, Boolean(disabled) && text.heading]}>{`${title}${index + 1}`}</Text>
      {onDelete && <BoxControl icon="minus-circle" caption="删除" color="#FF8933" onPress={onDelete} />}
    </View>
    {children}
    {onAdd && (
      <View style={styles.foot}>
        <BoxControl icon="plus-circle" caption={`添加${title}`} color={colours.blue} onPress={onAdd} />
      </View>
    )}
  </View>
);

interface ControlProps {
  icon: GlyphName;
  caption: string;
  color: string;
  onPress(): void;
}

/** Adds a row, or takes it away. */
export const BoxControl = ({ icon, caption, color, onPress }: ControlProps) => (
  <Touch style={styles.control} onPress={onPress}>
    <IconFont name={icon} size={Size(14)} color={color} />
    <Text style={[text.body, { color }]}>{caption}</Text>
  </Touch>
);

/** The look of the cards that a form consists of. */
export const cardStyles = StyleSheet.create({
  card: {
    ...basestyle.card,
    marginTop: 10,
    paddingHorizontal: 12,
  },
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  title: { ...fieldStyles.title, flex: 1, maxWidth: undefined },
  foot: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  control: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, minHeight: 44 },
});
