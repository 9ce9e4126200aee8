/*
 * Shows the two ends of a period and lets the user choose or clear each one. A press opens the
 * date picker that the form passes in, and its answer goes through one check before the whole
 * range is reported. The component keeps no state: the dates come from `content`, so a change
 * shows once the parent passes it back.
 */
import { Component } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ClearMark } from '@/ui/marks/ClearMark';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { FieldRow, fieldStyles } from './FieldRow';
import type { DateRangeValue, DrawnItem } from './FormItem';

interface DateRangeFieldProps extends Partial<DrawnItem> {
  content?: DateRangeValue | null;
}

/**
 * Stands in for a missing date, and names each end for screen readers.
 */
const empty = { startDate: '开始日期', endDate: '截止日期' };

/** A period. */
export class DateRangeField extends Component<DateRangeFieldProps> {
  /**
   * Without a picker the optional calls make a press do nothing.
   */
  private pick = (end: keyof DateRangeValue) =>
    this.props.datePicker?.current?.show(this.props.content?.[end], (date) => this.take(end, date));

  /**
   * Called without a date, as the clear mark does, it empties that end and keeps the other.
   */
  private take(end: keyof DateRangeValue, date?: string) {
    const range: DateRangeValue = { ...this.props.content, [end]: date };
    // Texts "yyyy-MM-dd" sort like their dates: "2024-05-10" > "2024-05-09" is true, so that start
    // is refused and the old range stays.
    if (range.startDate && range.endDate && range.startDate > range.endDate) {
      return Toast.show(end === 'startDate' ? '开始日期必须小于截止日期' : '截止日期必须大于开始日期');
    }
    // Once both ends are empty the value becomes null, not an object without dates.
    this.props.onChangeText?.(range.startDate || range.endDate ? range : null);
  }

  private renderEnd(end: keyof DateRangeValue) {
    const { content, disabled, notRequired } = this.props;
    const date = content?.[end];
    return (
      <View style={styles.end}>
        <Touch
          disabled={Boolean(disabled)}
          onPress={() => this.pick(end)}
          aria-label={empty[end]}
          style={styles.end}
        >
          <Text style={[text.value, !date && fieldStyles.placeholder]}>{date || empty[end]}</Text>
          <IconFont name="drop-down" size={Size(12)} color={colours.faint} />
        </Touch>
        {notRequired && !disabled && <ClearMark value={date ?? ''} onPress={() => this.take(end)} />}
      </View>
    );
  }

  override render() {
    return (
      <FieldRow item={this.props}>
        <View style={styles.ends}>
          {this.renderEnd('startDate')}
          {this.renderEnd('endDate')}
        </View>
      </FieldRow>
    );
  }
}

const styles = StyleSheet.create({
  // Where both don't fit beside the title they stand below each other.
  ends: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 10,
    marginVertical: -4,
  },
  end: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 40 },
});
