type Input = string | number | null | undefined;

const matches = (pattern: RegExp, value: unknown) => pattern.test(String(value ?? ''));

/** "12." is one as well: inputs ask after every keystroke. */
export const isNumber = (value: unknown) =>
  typeof value === 'number' ? Number.isFinite(value) : matches(/^-?(\d+\.?\d*|\.\d+)$/, value);

/**
 * With one argument: whether the text is an amount of money. With the text before the keystroke: the new text while
 * it can still become an amount, else the one before. A server's "530.0000" is none, but can become "620.0000".
 */
export function checkPrice(text: Input): boolean;
export function checkPrice(text: string, previous: Input): string;
export function checkPrice(text: Input, ...before: Input[]) {
  // An input that was never filled in has no text before, but still asks for a text.
  if (!before.length) return matches(/^\d+(\.\d{1,2})?$/, text);
  const previous = String(before[0] ?? '');
  // Without the point, ".5" would be read as 5.
  if (text === '.') return '0.';
  const isOnTheWay = matches(/^(\d+(\.\d{0,2})?)?$/, text);
  const decimalsOf = (number: string) => number.split('.')[1] ?? '';
  // Who has deleted the 12 of "12.50" is about to type another number there, and a server may have more than two.
  const keepsDecimals =
    matches(/^\d*\.\d+$/, text) && decimalsOf(previous).startsWith(decimalsOf(String(text)));
  return isOnTheWay || keepsDecimals ? text : previous;
}

/** Quantities: whole numbers of 0 or more. */
export const cheackNonInteger = (text: Input) => matches(/^\d+$/, text);
/** Floors, which also lie below the ground, but never at 0. */
export const cheackInteger = (text: Input) => matches(/^-?\d+$/, text) && Number(text) !== 0;
export const cheackPositiveInteger = (text: Input) => cheackNonInteger(text) && Number(text) > 0;

/** 18 characters with a date of birth, the last one a check digit. */
export function checkIdCard(text: Input) {
  const id = String(text ?? '').toUpperCase();
  if (!/^[1-9]\d{5}(19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/.test(id)) return false;
  return [...id].reduce((rest, digit) => (rest * 2 + (digit === 'X' ? 10 : Number(digit))) % 11, 0) === 1;
}

const plateStart = '[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼][A-HJ-NP-Z]';
const plate = new RegExp(
  `^${plateStart}(` +
    '[A-HJ-NP-Z0-9]{4}[A-HJ-NP-Z0-9挂学警港澳]' +
    // New energy, one character longer: small vehicles, then large ones.
    '|[A-HJK][A-HJ-NP-Z0-9][0-9]{4}' +
    '|[0-9]{5}[A-HJK]' +
    ')$',
);
export const checkCarFormat = (text: Input) => matches(plate, text);
