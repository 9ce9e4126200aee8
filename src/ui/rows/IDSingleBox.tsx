/*
 * Puts a title, with a star if a choice is required, above a list of chips in one box. The choice
 * is held by the parent: it comes in as `content`, and a tap is passed on through `onChange`.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Option } from '@/kit/options';
import { colours } from '../colours';
import { ChipSelectList } from '../pickers/ChipSelectList';
import { text } from '../text';

/**
 * `Item` follows from `data`, so `onChange` gives back the same type, while `content` may be any
 * `Option`.
 */
interface IDSingleBoxProps<Item extends Option> {
  title?: string;
  isMust?: boolean;
  data?: Item[];
  label?: string;
  /** The current choice. */
  content?: Option | null;
  onChange?(item: Item): void;
}

/** A titled choice of the project forms. */
export const IDSingleBox = <Item extends Option>({
  title = '',
  isMust,
  data,
  label,
  content,
  onChange,
}: IDSingleBoxProps<Item>) => (
  <View style={styles.box}>
    <Text style={styles.title}>
      {title} {isMust && <Text style={styles.star}>*</Text>}
    </Text>
    <ChipSelectList
      data={data}
      label={label}
      selectValue={content}
      onclick={(item) => onChange?.(item)}
      inactiveBgColor={colours.tint}
      inactiveTextColor={colours.faint}
      style={styles.chips}
    />
  </View>
);

/**
 * The box has a padding of 10 already; with 0 of their own the chips line up with the title.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: 5,
    padding: 10,
    borderBottomWidth: 0.5,
    borderColor: '#F1F1F1',
    backgroundColor: colours.white,
  },
  title: { ...text.body, color: '#5F6B8C' },
  star: { ...text.note, color: colours.red },
  chips: { marginTop: 5, padding: 0 },
});
