/**
 * The codes of a text, one a line. Characters of double width, which Chinese keyboards write, become ordinary ones; blanks
 * around a code stay, for the screen to judge.
 */
export const codesIn = (text: string) =>
  text
    .normalize('NFKC')
    .split(/[\r\n]+/)
    .filter((line) => line.trim());
