/*
 * Shows three date pickers that are mounted once at the end of the tree and opened through refs. A
 * press hands the picker the current text, the picker calls back with the new one, and setState
 * puts it into the label of the press. The first two pickers take their callback with each opening
 * call, while YearMonthPicker has its callback as a prop.
 */
import { Component, createRef } from 'react';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { SimpleDatePicker } from '@/ui/pickers/SimpleDatePicker';
import { YearMonthPicker } from '@/ui/pickers/YearMonthPicker';
import { Example, Press } from '../Example';

export default class DatePickersSection extends Component {
  /**
   * All values are kept as text, in the form the pickers receive and return. The day is a leap
   * day, and past starts empty, so SimpleDatePicker is first opened without a date.
   */
  override state = { day: '2024-02-29', moment: '2021-03-04 14:05:09', past: '', month: '2023-07' };
  /**
   * One modal serves both the day and the moment. The options go with the call, so only the second
   * press asks for datetime mode and a minimum. JavaScript counts months from 0, which makes that
   * minimum 4 March 2021, 08:30; the initial moment, 14:05:09 on the same day, lies after it.
   */
  private readonly dates = createRef<DatePickerModal>();
  private readonly days = createRef<SimpleDatePicker>();
  private readonly months = createRef<YearMonthPicker>();

  /**
   * Every setState here names a single key and React merges it, so choosing one date leaves the
   * other three alone. maximumDate is made anew at each redraw and follows the clock.
   */
  override render() {
    const { day, moment, past, month } = this.state;
    return (
      <>
        <Example title="DatePickerModal">
          <Press
            text={`日期 ${day}`}
            onPress={() => this.dates.current?.open(day, (text) => this.setState({ day: text }))}
          />
          <Press
            text={`时间 ${moment}`}
            onPress={() =>
              this.dates.current?.open(moment, (text) => this.setState({ moment: text }), {
                mode: 'datetime',
                titleIOS: '截止时间',
                minimumDate: new Date(2021, 2, 4, 8, 30),
              })
            }
          />
        </Example>
        <Example title="SimpleDatePicker, 不晚于今天">
          <Press
            text={`日期 ${past}`}
            onPress={() => this.days.current?.show(past, (text) => this.setState({ past: text }))}
          />
        </Example>
        <Example title="YearMonthPicker">
          <Press text={`年月 ${month}`} onPress={() => this.months.current?.show(month)} />
        </Example>
        <DatePickerModal ref={this.dates} />
        <SimpleDatePicker ref={this.days} maximumDate={new Date()} />
        <YearMonthPicker ref={this.months} doSelOne={(text) => this.setState({ month: text })} />
      </>
    );
  }
}
