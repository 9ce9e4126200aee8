import { Component, createRef } from 'react';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import type { AddressValue, FormItem } from '../fields/FormItem';
import { QualityProblemPicker } from '../fields/QualityProblemPicker';

/** The pickers that the rows of a form open, each with what the row holds now. */
export class FormPickers extends Component {
  private readonly dates = createRef<DatePickerModal>();
  private readonly addresses = createRef<AddressPicker>();
  private readonly layers = createRef<QualityProblemPicker>();

  pickDate(current: string | undefined, mode: 'date' | 'datetime', done: (date: string) => void) {
    this.dates.current?.open(current, done, { mode, titleIOS: '选择日期' });
  }

  /** The region is picked; `detail` was typed before. */
  pickAddress(current: AddressValue | null | undefined, detail = '', done: (address: AddressValue) => void) {
    this.addresses.current?.show((province, city, county) => done({ province, city, county, detail }), {
      ...current,
      area: current?.county,
    });
  }

  /** An entry of the item's tree, as the chain that leads to it. */
  pickLayer({ data, title = '' }: FormItem, current: any, done: (chain: any) => void) {
    const options = Array.isArray(data) ? data : [];
    this.layers.current?.onShow(
      options,
      current,
      ({ selData }) => done(selData),
      `选择${title}`,
      'children',
      'text',
    );
  }

  override render() {
    return (
      <>
        <DatePickerModal ref={this.dates} />
        <AddressPicker ref={this.addresses} />
        <QualityProblemPicker ref={this.layers} />
      </>
    );
  }
}
