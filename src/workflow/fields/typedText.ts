import type { FormItem } from './FormItem';

/** How many characters an input takes. A number "10.2" has 10, of which 2 behind the point. */
export const characterLimit = (maxLength: FormItem['maxLength']) => parseInt(String(maxLength)) || undefined;

function decimalsOf(maxLength: FormItem['maxLength']) {
  const [, decimals = ''] = String(maxLength ?? '').split('.');
  return /^\d+$/.test(decimals) ? Number(decimals) : 5;
}

type InputRules = Pick<FormItem, 'content' | 'isBankAccount' | 'keyboardType' | 'maxLength'>;

/** What an input makes of a typed text. */
export function typedText(text: string, { content, isBankAccount, keyboardType, maxLength }: InputRules) {
  if (isBankAccount) {
    const grows = text.length > String(content ?? '').length;
    const isFull = text.replaceAll(' ', '').length % 4 === 0 && !text.endsWith(' ');
    return grows && isFull ? `${text} ` : text;
  }
  const point = text.indexOf('.');
  if (keyboardType !== 'numeric' || point < 0) return text;
  return text.slice(0, point + 1 + decimalsOf(maxLength));
}
