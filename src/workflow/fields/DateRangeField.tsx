import { Component, type RefObject } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import type { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { Touch } from '@/ui/press/Touch';
import { Toast } from '@/ui/Toast';
import { FieldRow, placeholderColor } from './FieldRow';
import type { DateRangeValue, FormItem } from './FormItem';

interface DateRangeFieldProps extends Partial<FormItem> {
  content?: DateRangeValue;
  datePicker?: RefObject<DatePickerModal | null>;
}

const empty = { startDate: '开始日期', endDate: '截止日期' };

/** A period. */
export class DateRangeField extends Component<DateRangeFieldProps> {
  private pick = (end: keyof DateRangeValue) =>
    this.props.datePicker?.current?.show(this.props.content?.[end], (date) => this.take(end, date));

  private take(end: keyof DateRangeValue, date: string) {
    const range = { ...this.props.content, [end]: date };
    if (range.startDate && range.endDate && range.startDate > range.endDate) {
      return Toast.show(end === 'startDate' ? '开始日期必须小于截止日期' : '截止日期必须大于开始日期');
    }
    this.props.onChangeText?.(range);
  }

  private renderEnd(end: keyof DateRangeValue) {
    const date = this.props.content?.[end];
    return (
      <Touch
        disabled={Boolean(this.props.disabled)}
        onPress={() => this.pick(end)}
        aria-label={empty[end]}
        style={styles.end}
      >
        <Text style={[styles.date, !date && styles.empty]}>{date || empty[end]}</Text>
        <IconFont name="drop-down" size={Size(12)} color="#BDC1CD" />
      </Touch>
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
  date: { color: '#293A54', fontSize: Size(12) },
  empty: { color: placeholderColor },
});
