import { Component } from 'react';
import { Format } from '@/base/constStr';
import { parseDate } from '@/base/tools/parseDate';
import { DateWheels } from './dates/DateWheels';
import { Sheet, SheetButton, SheetHeader } from './Sheet';

interface YearMonthPickerProps {
  /** Takes the choice as "yyyy-MM". */
  doSelOne(text: string): void;
}

interface YearMonthPickerState {
  visible: boolean;
  opening: number;
  date: Date;
}

const firstYear = 2000;
const lastYear = 2100;

export class YearMonthPicker extends Component<YearMonthPickerProps, YearMonthPickerState> {
  override state: YearMonthPickerState = { visible: false, opening: 0, date: new Date() };
  private chosen = this.state.date;

  /** Opens at the year and month that `text` begins with. */
  show = (text?: string) => {
    this.chosen = parseDate(text) ?? new Date();
    this.setState(({ opening }) => ({ visible: true, opening: opening + 1, date: this.chosen }));
  };

  close = () => this.setState({ visible: false });

  private confirm = () => {
    this.close();
    this.props.doSelOne(Format(this.chosen, 'yyyy-MM'));
  };

  override render() {
    const { visible, opening, date } = this.state;
    // A year beyond the list joins it: the wheels always show what "确定" reports.
    const years = [firstYear, lastYear, date.getFullYear()];
    return (
      <Sheet visible={visible} onClose={this.close} share={1 / 2.5}>
        <SheetHeader
          title="选择年月"
          right={<SheetButton text="确定" delayPressOut={500} onPressOut={this.confirm} />}
        />
        <DateWheels
          key={opening}
          date={date}
          minimumDate={new Date(Math.min(...years), 0)}
          maximumDate={new Date(Math.max(...years), 11, 31)}
          units={['', '']}
          textSize={22}
          onTurn={(turned) => (this.chosen = turned)}
        />
      </Sheet>
    );
  }
}
