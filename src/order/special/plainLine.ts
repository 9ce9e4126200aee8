/** "3<5" begins none, and "2 < 3 > 1" is none. */
const tag = /<\/?[a-z][\w-]*(\s+[\w:-]+(\s*=\s*("[^"]*"|'[^']*'|[^\s"'<>]+))?)*\s*\/?>/gi;

/** What a text holds besides tags and line breaks. */
export const plainLine = (text: string) =>
  text
    .replace(tag, '')
    .replace(/[\r\n]/g, '')
    .trim();
