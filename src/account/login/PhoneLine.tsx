import { LineInput, type LineInputProps } from './LineInput';

/** Where a form begins: the user's phone. */
export const PhoneLine = (line: LineInputProps) => (
  <LineInput
    title="手机号"
    placeholder="请输入手机号"
    keyboardType="numeric"
    maxLength={11}
    autoFocus
    {...line}
  />
);

export const isWholePhone = (phone: string) => phone.trim().length === 11;
