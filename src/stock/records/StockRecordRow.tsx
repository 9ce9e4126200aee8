import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours, linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OperaSubitem } from '../types';

/** What was submitted at one time. The base general store has names of its own. */
export interface OperaRecordItem {
  create_date?: string;
  createDate?: string;
  item?: { subitem?: OperaSubitem[]; subItem?: OperaSubitem[] }[] | null;
}

const submissionsOf = ({ item }: OperaRecordItem) =>
  listOf(item).flatMap(({ subitem, subItem }) => listOf(subitem || subItem));

const isInvalid = ({ type }: OperaSubitem) => String(type) === '0';

const grey = '#AAAAAA';

interface RecordHeadProps {
  rowData: OperaRecordItem;
  title?: string;
}

/** When it was, and what the colours below mean where there are invalid goods. */
export const RecordHead = ({ rowData, title = '' }: RecordHeadProps) => {
  const halves = submissionsOf(rowData).some(isInvalid) ? { 有效: AppColor, 无效: grey } : {};
  return (
    <View style={[basestyle.horizontal, styles.head]}>
      <Text style={[text.label, styles.date]}>
        {title}
        {rowData.create_date ?? rowData.createDate}
      </Text>
      {Object.entries(halves).map(([half, color]) => (
        <View key={half} style={[basestyle.horizontal, styles.half]}>
          <View style={[styles.square, { backgroundColor: color }]} />
          <Text style={text.note}>{half}</Text>
        </View>
      ))}
    </View>
  );
};

interface StockRecordRowProps {
  rowData: OperaRecordItem;
  /** Stands for a department that a submission does not name. */
  dept_name?: string;
  onPress(submission: OperaSubitem): void;
}

/** The submissions of a record, each with the way to its barcodes. */
export const StockRecordRow = ({ rowData, dept_name, onPress }: StockRecordRowProps) => (
  <View style={basestyle.card}>
    {submissionsOf(rowData).map((submission, index) => {
      const isOff = isInvalid(submission);
      return (
        <Touch
          key={index}
          onPress={() => onPress(submission)}
          style={[basestyle.horizontal, styles.submission, index > 0 && styles.rule]}
        >
          <View style={[styles.bar, { backgroundColor: isOff ? grey : AppColor }]} />
          <View style={styles.who}>
            <Text numberOfLines={1} style={text.body}>
              {[submission.dept_name || dept_name, submission.user_name].filter(isDataValid).join('-')}
            </Text>
            <Text style={text.note}>{submission.create_time}</Text>
          </View>
          <Text style={[text.value, { color: isOff ? grey : linkColor() }]}>
            成功 {submission.total_true ?? 0}
          </Text>
          {Number(submission.total_error) > 0 && (
            <Text style={[text.value, { color: colours.warning }]}>失败 {submission.total_error}</Text>
          )}
          <IconFont name="return-01" size={Size(12)} color={colours.faint} />
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 12, minHeight: 32, marginHorizontal: 12 },
  date: { flex: 1 },
  half: { gap: 4 },
  square: { width: 10, height: 10, borderRadius: 2 },
  submission: { gap: 10, minHeight: 56, marginHorizontal: 12, paddingVertical: 8 },
  rule: { borderTopWidth: 1, borderColor: colours.rule },
  bar: { width: 4, height: 28, borderRadius: 2 },
  who: { flex: 1 },
});
