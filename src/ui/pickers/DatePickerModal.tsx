import { Component } from 'react';
import { Format } from '@/base/constStr';
import { parseDate } from '@/base/tools/parseDate';
import { within, type DateLimits } from './dates/dateParts';
import { DateWheels } from './dates/DateWheels';
import { Sheet, SheetButton, SheetHeader } from './Sheet';

type Mode = 'date' | 'datetime';

/** Takes the picked date as "yyyy-MM-dd", in the mode "datetime" as "yyyy-MM-dd hh:mm:ss", and as a date. */
export type DateConfirm = (text: string, date: Date) => void;

interface DatePickerProps extends DateLimits {
  mode?: Mode;
  /** Called where an opening names no callback. */
  onConfirm?: DateConfirm;
}

export interface DateSettings extends DateLimits {
  mode?: Mode;
  /** The title of the picker, on every phone. */
  titleIOS?: string;
}

interface DatePickerState {
  visible: boolean;
  /** Each opening has wheels of its own, also while those of the last one are still going. */
  opening: number;
  date: Date;
  settings: DateSettings;
}

const units = { date: ['年', '月', '日'], datetime: ['年', '月', '日', '时', '分'] };

/** The app's date and time picker. A screen draws one and opens it by reference for each of its date fields. */
export class DatePickerModal extends Component<DatePickerProps, DatePickerState> {
  override state: DatePickerState = {
    visible: false,
    opening: 0,
    date: new Date(),
    settings: { titleIOS: '选择日期' },
  };
  private chosen = this.state.date;
  private onConfirm?: DateConfirm;
  private onCancel?: () => void;

  /** Opens at `date`, or now. Settings and cancel callback stay as the last `open` left them. */
  show = (date?: Date | string | null, onConfirm?: DateConfirm | null, _title?: string) =>
    this.openWith(this.state.settings, date, onConfirm);

  open = (
    date?: Date | string | null,
    onConfirm?: DateConfirm | null,
    settings: DateSettings = { titleIOS: '选择日期' },
    onCancel?: () => void,
  ) => {
    this.onCancel = onCancel;
    this.openWith(settings, date, onConfirm);
  };

  close = () => this.setState({ visible: false });

  private openWith(settings: DateSettings, date?: Date | string | null, onConfirm?: DateConfirm | null) {
    this.onConfirm = onConfirm ?? this.props.onConfirm;
    this.chosen = within(parseDate(date) ?? new Date(), { ...this.props, ...settings });
    this.setState(({ opening }) => ({
      visible: true,
      opening: opening + 1,
      date: this.chosen,
      settings,
    }));
  }

  private confirm = () => {
    // Closed first, so that the callback may open it again, as for the end of a period after its start.
    this.close();
    const pattern = this.mode === 'datetime' ? 'yyyy-MM-dd hh:mm:ss' : 'yyyy-MM-dd';
    this.onConfirm?.(Format(this.chosen, pattern), this.chosen);
  };

  private cancel = () => {
    this.close();
    this.onCancel?.();
  };

  private get mode() {
    return this.state.settings.mode ?? this.props.mode ?? 'date';
  }

  override render() {
    const { visible, opening, date, settings } = this.state;
    const { minimumDate, maximumDate } = { ...this.props, ...settings };
    return (
      <Sheet visible={visible} onClose={this.cancel} share={0.4}>
        <SheetHeader
          title={settings.titleIOS}
          left={<SheetButton text="取消" onPress={this.cancel} />}
          right={<SheetButton text="确定" onPress={this.confirm} />}
        />
        <DateWheels
          key={opening}
          {...{ date, minimumDate, maximumDate }}
          units={units[this.mode]}
          onTurn={(turned) => (this.chosen = turned)}
        />
      </Sheet>
    );
  }
}
