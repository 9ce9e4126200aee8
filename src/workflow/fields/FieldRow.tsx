import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { text } from '@/ui/text';
import type { FormItem } from './FormItem';

interface FieldTitleProps {
  /** Whose title it is, and whether it is locked. */
  item: Partial<FormItem>;
  /** Marks a value that must be given. */
  star?: boolean;
  /** Small and grey behind the title. */
  hint?: string;
}

export const FieldTitle = ({ item, star = !item.notRequired, hint }: FieldTitleProps) => (
  <Text style={[fieldStyles.title, Boolean(item.disabled) && fieldStyles.disabled, item.titleStyle]}>
    {item.title}
    {star && <Star />}
    {hint ? <Text style={text.note}>{hint}</Text> : null}
  </Text>
);

export const Star = () => <Text style={styles.star}>*</Text>;

interface FieldRowProps extends FieldTitleProps {
  /** The value stands below the title instead of beside it. */
  below?: boolean;
  /** The value. */
  children?: ReactNode;
}

/** The frame of every field: its title, its value, and the line below it. */
export const FieldRow = ({ below, children, ...title }: FieldRowProps) => {
  const { hasBottomLine = true, style } = title.item;
  return (
    <View style={[below ? styles.box : styles.row, Boolean(hasBottomLine) && fieldStyles.line, style]}>
      {title.item.title ? <FieldTitle {...title} /> : null}
      {below ? children : <View style={styles.value}>{children}</View>}
    </View>
  );
};

interface RowEndProps {
  /** Without a mark its room stays free, so that the values of all rows end at one line. */
  marked?: boolean;
  name?: GlyphName;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** The mark of a row that opens something. */
export const RowEnd = ({ marked = true, name = 'drop-down', color = colours.label, style }: RowEndProps) => (
  <View style={styles.end}>{marked && <IconFont name={name} size={11} color={color} style={style} />}</View>
);

/** A row that shows what was chosen from a list. */
export const ChoiceRow = ({ item, chosen }: { item: Partial<FormItem>; chosen?: string }) => (
  <FieldRow item={item}>
    <Text style={[fieldStyles.value, item.valueStyle, !chosen && fieldStyles.placeholder]}>
      {chosen || item.placeholder || `选择${item.title ?? ''}`}
    </Text>
    <RowEnd marked={!item.disabled} />
  </FieldRow>
);

/** What the values of fields have in common. */
export const fieldStyles = StyleSheet.create({
  title: { ...text.body, flexShrink: 0, maxWidth: '60%', color: colours.label },
  disabled: { color: '#A4B3B3' },
  value: { ...text.body, flex: 1, minWidth: 0, textAlign: 'right' },
  placeholder: { color: colours.faint },
  /** One line that is typed into. It may be touched up to the edges of its row. */
  input: { height: 40, marginVertical: -4, padding: 0, lineHeight: undefined },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, paddingVertical: 8 },
  box: { gap: 8, paddingVertical: 12 },
  value: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  star: { color: colours.red },
  end: { width: 19, alignItems: 'flex-end' },
});
