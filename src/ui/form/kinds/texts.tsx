import { Text } from 'react-native';
import { isIOS } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { text } from '../../text';
import { MultiLineInputBox } from '../../rows/MultiLineInputBox';
import type { RowProps } from '../FormRow';
import { cutAt, typedNumber, typedOn } from '../numbers';
import { BoxTitle, RowFace } from '../RowFace';
import { hintOf } from '../texts';

const valueIn = ({ row, values }: RowProps<'text'> | RowProps<'number'>) => {
  const value = values[row.field];
  return isDataValid(value) ? String(value) : '';
};

export function TextRow(props: RowProps<'text'>) {
  const { row, sheet, change } = props;
  const value = valueIn(props);
  const input = {
    value,
    onBlur: () => row.left?.(String(sheet.values[row.field] ?? '').trim()),
    onChangeText: (text: string) => change(row.typed?.(text, value) ?? typedOn(row, text, value)),
    keyboardType: row.keyboard,
    maxLength: cutAt(row),
  };
  return row.multiline ? (
    <MultiLineInputBox title={row.title && <BoxTitle row={row} />} placeholder={hintOf(row)} {...input} />
  ) : (
    <RowFace row={row} showType="input" content={value} isHasRightIcon={row.arrow} {...input} />
  );
}

export function NumberRow(props: RowProps<'number'>) {
  const { row, change } = props;
  const value = valueIn(props);
  // The number pads have no minus.
  const signed = isIOS ? 'numbers-and-punctuation' : 'numeric';
  return (
    <RowFace
      row={row}
      showType="input"
      content={value}
      value={value}
      onChangeText={(typed) => change(typedNumber(typed, value, row))}
      keyboardType={row.negative ? signed : row.decimals ? 'decimal-pad' : 'number-pad'}
      maxLength={row.maxLength}
      renderRightIcon={row.unit ? () => <Text style={text.body}>{row.unit}</Text> : undefined}
    />
  );
}
