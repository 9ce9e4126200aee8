import { Component, createRef } from 'react';
import { listOf } from '@/kit/listOf';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { QualityProblemPicker } from '@/ui/pickers/QualityProblemPicker';
import type { AddressValue, FormItem } from '../fields/FormItem';
import type { Choice } from '../records';

/** The pickers that the rows of a form open, each with what the row holds now. */
export class FormPickers extends Component {
  private readonly addresses = createRef<AddressPicker>();
  private readonly layers = createRef<QualityProblemPicker>();

  /** The region is picked; `detail` was typed before. */
  pickAddress(
    current: AddressValue | null | undefined,
    detail: string,
    done: (address: AddressValue) => void,
  ) {
    this.addresses.current?.show((province, city, county) => done({ province, city, county, detail }), {
      ...current,
      area: current?.county,
    });
  }

  /** An entry of the item's tree, as the chain that leads to it. */
  pickLayer({ data, title = '' }: FormItem, current: Choice | undefined, done: (chain: Choice) => void) {
    this.layers.current?.onShow(
      listOf(data),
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
        <AddressPicker ref={this.addresses} />
        <QualityProblemPicker ref={this.layers} />
      </>
    );
  }
}
