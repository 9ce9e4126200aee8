import { memo } from 'react';
import { StyleSheet, Text, type LayoutChangeEvent } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { isRemark, valueOf, type ConfigClass } from '../ConfigClass';

interface ClassEntryProps {
  row: ConfigClass;
  /** For the class `remark`. */
  remark?: string;
  isCurrent: boolean;
  index: number;
  chooseLeftItem(index: number): void;
  onLayout(index: number, event: LayoutChangeEvent): void;
}

/** A class in the left pane, with what it holds. */
export const ClassEntry = memo(
  ({ row, remark, isCurrent, index, chooseLeftItem, onLayout }: ClassEntryProps) => {
    const isOff = row.is_required === -1;
    const value = isRemark(row) ? remark : row.loaded && (valueOf(row) || (row.file && '已上传'));
    return (
      <Touch
        role="tab"
        aria-selected={isCurrent}
        onPress={() => chooseLeftItem(index)}
        onLayout={(event) => onLayout(index, event)}
        style={[styles.entry, isCurrent && styles.current]}
      >
        <Text style={[styles.name, isOff && styles.off]}>
          {row.class_name}
          {row.is_required === 1 && <Text style={styles.required}>*</Text>}
        </Text>
        {Boolean(value) && (
          <Text numberOfLines={isRemark(row) ? 2 : 3} style={styles.value}>
            {value}
          </Text>
        )}
      </Touch>
    );
  },
);

const styles = StyleSheet.create({
  entry: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderColor: colours.outline,
  },
  current: { borderBottomWidth: 2, borderColor: colours.blue, backgroundColor: colours.white },
  name: text.value,
  off: { color: colours.faint },
  required: { color: colours.red },
  value: text.note,
});
