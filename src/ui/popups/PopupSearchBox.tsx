/*
 * Draws a controlled search input with a search mark; the owner keeps the text, gets edits through
 * `onChangeText` and must pass them back as `value`.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { Touch } from '../press/Touch';

const margin = 8;
/**
 * The row's height plus its margin above and below: 35 + 2 * 8 = 51. Menus add this to their popup
 * height, so change it together with `styles.row`.
 */
export const searchBoxHeight = 35 + 2 * margin;

interface PopupSearchBoxProps {
  value: string;
  placeholder?: string;
  onChangeText(text: string): void;
  /**
   * Called by the keyboard's submit key and the mark alike, without the text, so the owner
   * searches with what it holds.
   */
  onSearch(): void;
}

/** The search row at the head of a pop-up list. */
export const PopupSearchBox = ({
  value,
  placeholder = '搜索关键字 ...',
  onChangeText,
  onSearch,
}: PopupSearchBoxProps) => (
  <View style={styles.row}>
    <TextInput
      value={value}
      onChangeText={onChangeText}
      onSubmitEditing={onSearch}
      returnKeyType="search"
      placeholder={placeholder}
      placeholderTextColor={colours.hint}
      underlineColorAndroid="transparent"
      style={styles.input}
    />
    <View style={styles.divider} />
    <Touch onPress={onSearch} hitSlop={6} style={styles.mark} aria-label="搜索">
      <IconFont name="sousuo1" size={Size(20)} color={colours.blue} />
    </Touch>
  </View>
);

/**
 * The radius of 17.5 is half of the height 35, which rounds the row's ends fully.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 35,
    margin,
    borderRadius: 17.5,
    backgroundColor: colours.tint,
  },
  input: { flex: 1, minWidth: 0, height: 35, paddingHorizontal: 12, paddingVertical: 0, fontSize: Size(13) },
  divider: { width: StyleSheet.hairlineWidth, height: 18, backgroundColor: colours.outline },
  mark: { width: 42, height: 35, alignItems: 'center', justifyContent: 'center' },
});
