import type { KeyboardTypeOptions } from 'react-native';

interface NumberRules {
  decimals?: number;
  negative?: boolean;
}

/** Texts that are such a number, or still can become one. */
const onTheWay = ({ decimals = 0, negative }: NumberRules) =>
  new RegExp(`^${negative ? '-?' : ''}\\d*${decimals ? `(\\.\\d{0,${decimals}})?` : ''}$`);

/** Blanks and the commas of "1,280.50" belong to no number. */
const bare = (text: string) => text.replace(/[\s,，]/g, '');

/**
 * What an input makes of a typed text: what can't become a number changes nothing, and decimals too many are left out. A
 * point or a minus too many stands until the form refuses it: without the point, "1.5" would be read as 15.
 */
export function typedNumber(text: string, before: string, { decimals }: NumberRules) {
  const places = decimals || 9;
  const number = onTheWay({ decimals: places, negative: true });
  const typed = bare(text).replace(/\.\d+$/, (fraction) => fraction.slice(0, places + 1));
  if (number.test(typed)) return typed;
  // A stored text that is none must be possible to mend.
  return number.test(bare(before)) ? before : text;
}

/** What the keys of a telephone don't type. */
const foreign = (text: string) => text.replace(/[\d\s+\-()/.,;*#]/g, '');

/** Invisible marks stand around a number that was copied from a phone's contacts. */
const invisible = /[\u200b-\u200f\u202a-\u202e\u2066-\u2069\ufeff]/g;

interface TextRules {
  keyboard?: KeyboardTypeOptions;
  maxLength?: number;
}

/**
 * What an input with this keyboard makes of a typed text. That of a telephone takes only what its keys type, since
 * other texts can be pasted. A stored text keeps what else it holds until the user deletes it.
 */
export function typedOn({ keyboard, maxLength = Infinity }: TextRules, typed: string, before: string) {
  if (keyboard !== 'phone-pad') return typed;
  const text = typed.replace(invisible, '');
  const [now, was] = [foreign(text), foreign(before)];
  if (now !== was && now.length >= was.length) return before;
  if (text.length <= maxLength || text.length < before.length) return text;
  // "+86 138 0000 0001" has room without its blanks and its country. A number that was cut would reach nobody, as would
  // "+86 579 8712 3456" without the 0 that its country stands for.
  const digits = text.replace(/[\s\-()]/g, '').replace(/^(\+|00)?86(?=1[3-9]\d*$)/, '');
  return digits.length <= maxLength ? digits : before;
}

/** What an input that only takes a mobile number makes of a typed text. */
export const typedMobile = (typed: string, before: string) =>
  typedOn({ keyboard: 'phone-pad', maxLength: 11 }, typed, before);

/** Where the phone itself cuts a text. It would cut a copied number before its blanks are taken out. */
export const cutAt = ({ keyboard, maxLength }: TextRules) =>
  keyboard === 'phone-pad' ? undefined : maxLength;

/** What an input of whole numbers makes of a typed text: anything but digits empties it, else "1.5" would become 15. */
export const typedDigits = (text: string) => (/^\d+$/.test(text) ? String(Number(text)) : '');

/** What the user left half typed: "12." is 12, and "-" is nothing. */
export function finishedNumber(text: string) {
  const digits = bare(text);
  if (/^-?\.?$/.test(digits)) return '';
  return digits
    .replace(/\.$/, '')
    .replace(/^(-?)0+(?=\d)/, '$1')
    .replace(/^(-?)\./, '$10.');
}

/** Databases fill up decimals: "12.0000" is whole. */
export const withoutZeros = (text: string) => text.replace(/^([^.]*)(?:\.0+|(\.\d*[1-9])0+)$/, '$1$2');

export const isSuchNumber = (text: string, rules: NumberRules) =>
  /\d/.test(text) && onTheWay(rules).test(withoutZeros(text));
