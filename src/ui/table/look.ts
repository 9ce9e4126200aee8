import { colours } from '../colours';
import type { ScrollTableProps } from './props';

/** Colours that fall back on one another. */
export function bordersOf({ borderColor, headerBorderColor, subHeaderBorderColor }: ScrollTableProps) {
  const cells = borderColor ?? '#d5c2b4';
  const header = headerBorderColor ?? cells;
  return { cells, header, subHeader: subHeaderBorderColor ?? header };
}

export const pale = colours.lightBlue;

/** Under a white header the first row is tinted, else the second. */
export const isTinted = ({ headBgColor }: ScrollTableProps, position: number) =>
  (position % 2 === 0) === (headBgColor?.toLowerCase() === colours.white);
