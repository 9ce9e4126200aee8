import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from './colours';
import { Touch } from './press/Touch';
import { text } from './text';

/** One with `open` leads to more about it. */
export type Field = [label: string, value: ReactNode, open?: () => void];

/** Something false stands in the place of a field that isn't there: `note && ['备注', note]`. */
export type FieldList = readonly (Field | false | '' | 0 | null | undefined)[];

interface FieldsProps {
  fields: FieldList;
  /** Side by side; a long value takes the room that it needs. */
  columns?: 1 | 2;
  /** Stands for a value that is missing. */
  empty?: string;
  /** How wide the labels are. Without it each is as wide as its text. */
  labelWidth?: number;
  /** The user may copy the values. */
  selectable?: boolean;
  valueStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Labels with their values, as on the cards of lists: "客户：王小明". */
export const Fields = ({
  fields,
  columns = 1,
  empty = '-',
  labelWidth,
  selectable,
  valueStyle,
  style,
}: FieldsProps) => (
  <View style={[columns === 2 ? styles.columns : styles.lines, style]}>
    {fields.map((one, index) => {
      if (!one) return null;
      const [label, value, open] = one;
      const place = [styles.field, columns === 2 && styles.half];
      const field = (
        <>
          <Text style={[styles.label, { width: labelWidth }]}>{label}：</Text>
          {typeof value === 'object' && value !== null ? (
            value
          ) : (
            <Text selectable={selectable && !open} style={[styles.value, open && styles.link, valueStyle]}>
              {isDataValid(value) ? value : empty}
              {open && ' ›'}
            </Text>
          )}
        </>
      );
      return open ? (
        <Touch key={index} hitSlop={8} onPress={open} style={place}>
          {field}
        </Touch>
      ) : (
        <View key={index} style={place}>
          {field}
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  lines: { gap: 4 },
  columns: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  field: { flexDirection: 'row' },
  half: { minWidth: '50%', maxWidth: '100%', paddingRight: 8 },
  label: { ...text.label, flexShrink: 0 },
  // A browser would make room for order numbers that stand in a row without a blank.
  value: { ...text.value, flexShrink: 1, minWidth: 0 },
  link: { color: colours.link },
});
