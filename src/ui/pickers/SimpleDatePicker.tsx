import { Component, createRef } from 'react';
import type { DateLimits } from './dates/dateParts';
import { DatePickerModal, type DateConfirm } from './DatePickerModal';

/** Picks a day. Its limits are those of the component, the same at every opening. */
export class SimpleDatePicker extends Component<DateLimits> {
  private readonly picker = createRef<DatePickerModal>();

  show = (date?: Date | string | null, onConfirm?: DateConfirm, title?: string) =>
    this.picker.current?.open(date, onConfirm, { titleIOS: title || '选择日期' });

  close = () => this.picker.current?.close();

  override render() {
    return <DatePickerModal ref={this.picker} {...this.props} />;
  }
}
