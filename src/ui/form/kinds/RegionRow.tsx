import { createRef } from 'react';
import { Component } from 'react';
import { Keyboard } from 'react-native';
import { AddressPicker } from '../../pickers/AddressPicker';
import type { RowProps } from '../FormRow';
import { RowFace } from '../RowFace';
import { textOf } from '../texts';

export class RegionRow extends Component<RowProps<'region'>> {
  private readonly picker = createRef<AddressPicker>();

  private pick = () => {
    Keyboard.dismiss();
    const { row, values } = this.props;
    const [province, city, area, town] = row.field.map((level) => values[level]);
    this.picker.current?.show(this.take, { province, city, area, town });
  };

  private take = (...names: string[]) => {
    const { row, sheet } = this.props;
    sheet.set(Object.fromEntries(row.field.map((level, index) => [level, names[index]])));
  };

  override render() {
    const { row, values } = this.props;
    return (
      <>
        <RowFace
          row={row}
          showType="onPress"
          isHasRightIcon
          content={textOf(row, values)}
          onPress={this.pick}
        />
        <AddressPicker
          ref={this.picker}
          menulength={row.field.length as 1 | 2 | 3 | 4}
          proData={row.regions}
        />
      </>
    );
  }
}
