import { typedOn, withoutZeros } from '@/ui/form/numbers';
import type { FormItem } from './FormItem';

/** How many characters an input takes. A number "10.2" has 10, of which 2 behind the point. */
export const characterLimit = (maxLength: FormItem['maxLength']) => parseInt(String(maxLength)) || undefined;

function decimalsOf(maxLength: FormItem['maxLength']) {
  const [, decimals = ''] = String(maxLength ?? '').split('.');
  return /^\d+$/.test(decimals) ? Number(decimals) : 5;
}

type InputRules = Pick<FormItem, 'content' | 'isBankAccount' | 'keyboardType' | 'maxLength' | 'signed'>;

/** What an input makes of a typed text. */
export function typedText(
  text: string,
  { content, isBankAccount, keyboardType, maxLength, signed }: InputRules,
) {
  if (isBankAccount) {
    const grows = text.length > String(content ?? '').length;
    const isFull = text.replaceAll(' ', '').length % 4 === 0 && !text.endsWith(' ');
    return grows && isFull ? `${text} ` : text;
  }
  if (keyboardType !== 'numeric') {
    const rules = { keyboard: keyboardType, maxLength: characterLimit(maxLength) };
    return typedOn(rules, text, String(content ?? ''));
  }
  // Without its minus a pasted number would be another one.
  if (text.includes('-') && !signed) return String(content ?? '');
  const point = text.indexOf('.');
  const decimals = decimalsOf(maxLength);
  return point < 0 ? text : text.slice(0, decimals ? point + 1 + decimals : point);
}

/** Whether a number is one that its input lets the user type. */
export function isTypedNumber(value: unknown, { maxLength, signed }: InputRules) {
  const [whole, sign, decimals = ''] = /^(-?)\d+(?:\.(\d+))?$/.exec(withoutZeros(String(value))) ?? [];
  return whole !== undefined && (signed || !sign) && decimals.length <= decimalsOf(maxLength);
}
