import { typedMobile } from '@/ui/form/numbers';
import { LineInput, type LineInputProps } from './LineInput';

/** Where a form begins: the user's phone. */
export const PhoneLine = ({ onChangeText, ...line }: LineInputProps) => (
  <LineInput
    title="手机号"
    placeholder="请输入手机号"
    keyboardType="numeric"
    autoFocus
    {...line}
    onChangeText={(typed) => onChangeText(typedMobile(typed, line.value))}
  />
);

export const isWholePhone = (phone: string) => phone.trim().length === 11;
