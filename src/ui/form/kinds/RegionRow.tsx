import { createRef } from 'react';
import { Component } from 'react';
import { Keyboard } from 'react-native';
import { AddressPicker } from '../../pickers/AddressPicker';
import type { RowProps } from '../FormRow';
import { isRequired } from '../problems';
import { RowFace } from '../RowFace';
import { textOf } from '../texts';
import { Emptiable } from './Emptiable';

export class RegionRow extends Component<RowProps<'region'>> {
  private readonly picker = createRef<AddressPicker>();

  private pick = () => {
    Keyboard.dismiss();
    const { row, values } = this.props;
    const [province, city, area, town] = row.field.map((level) => values[level]);
    this.picker.current?.show(this.take, { province, city, area, town });
  };

  private take = (...names: string[]) => {
    const { row, changeFields } = this.props;
    changeFields(Object.fromEntries(row.field.map((level, index) => [level, names[index] ?? ''])));
  };

  override render() {
    const { row, values } = this.props;
    const text = textOf(row, values);
    const canEmpty = Boolean(text) && !isRequired(row);
    return (
      <>
        <Emptiable title={row.title} onEmpty={canEmpty && (() => this.take())}>
          <RowFace
            row={row}
            showType="onPress"
            isHasRightIcon={!canEmpty}
            content={text}
            onPress={this.pick}
          />
        </Emptiable>
        <AddressPicker
          ref={this.picker}
          menulength={row.field.length as 1 | 2 | 3 | 4}
          proData={row.regions}
        />
      </>
    );
  }
}
