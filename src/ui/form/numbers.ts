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
 * What an input makes of a typed text: what can't become a number changes nothing. A point or a minus too many stands
 * until the form refuses it: without the point, "1.5" would be read as 15.
 */
export function typedNumber(text: string, before: string, { decimals }: NumberRules) {
  const number = onTheWay({ decimals: decimals || 9, negative: true });
  if (number.test(bare(text))) return bare(text);
  // A stored text that is none must be possible to mend.
  return number.test(bare(before)) ? before : text;
}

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

export const isSuchNumber = (text: string, rules: NumberRules) =>
  /\d/.test(text) && onTheWay(rules).test(text);
