/** How far something is, from 0 to 1, as the user reads it. */
export const percent = (part: number) => `${Math.round(10000 * part) / 100}%`;
