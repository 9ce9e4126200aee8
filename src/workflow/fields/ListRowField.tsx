import { StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { ASListRow } from '@/ui/rows/ASListRow';
import { fieldStyles, Star } from './FieldRow';
import type { FormItem } from './FormItem';
import { shownValue } from './shownValue';
import { characterLimit } from './typedText';

const star = () => <Star />;

/** A row whose `showType` says what it does: show its value, take a text, be pressed, or open a menu. */
export function ListRowField({
  notRequired,
  hasBottomLine = true,
  valueColor = colours.ink,
  ...item
}: Partial<FormItem>) {
  const disabled = Boolean(item.disabled);
  const content = shownValue(item.content, item.labelName);
  return (
    <ASListRow
      contentStyle={{ color: content ? valueColor : colours.faint }}
      placeholderTextColor={colours.faint}
      modalStyle={styles.menu}
      {...item}
      content={content}
      value={content}
      maxLength={characterLimit(item.maxLength)}
      disabled={disabled}
      subTitle={notRequired || disabled ? undefined : star}
      titleStyle={[fieldStyles.title, disabled && fieldStyles.disabled, item.titleStyle]}
      style={[styles.row, Boolean(hasBottomLine || item.isHasBottom) && fieldStyles.line, item.style]}
    />
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 0, paddingHorizontal: 0 },
  menu: { width: screenWidth - 50 },
});
