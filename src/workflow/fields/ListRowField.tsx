import { StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { ASListRow } from '@/ui/rows/ASListRow';
import { fieldStyles, placeholderColor, Star } from './FieldRow';
import type { FormItem } from './FormItem';
import { characterLimit } from './typedText';

const star = () => <Star />;

/** A row whose `showType` says what it does: show its value, take a text, be pressed, or open a menu. */
export function ListRowField({
  notRequired,
  hasBottomLine = true,
  valueColor = '#000',
  ...item
}: Partial<FormItem>) {
  const disabled = Boolean(item.disabled);
  return (
    <ASListRow
      contentStyle={{ color: isDataValid(item.content) ? valueColor : placeholderColor }}
      modalStyle={styles.menu}
      {...item}
      value={String(item.content ?? '')}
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
