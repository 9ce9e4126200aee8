/** How long a text stays in milliseconds, or the bottom edge instead of the middle. */
export type TellOption = number | 'bottom';

type Teller = (text: string, option?: TellOption) => void;

let teller: Teller = () => {};

/** Whatever shows short messages hands itself in here: the ground has texts for the user, but nothing to draw with. */
export const tellThrough = (next: Teller) => void (teller = next);

/** Shows a short message to the user. */
export const tell: Teller = (text, option) => teller(text, option);
