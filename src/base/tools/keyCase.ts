/** A copy with every key renamed, at every depth. A text is one name. */
function withKeys(value: unknown, rename: (key: string) => string): unknown {
  if (typeof value === 'string') return rename(value);
  const copy = (part: unknown): unknown => {
    if (Array.isArray(part)) return part.map(copy);
    // Dates and files stay what they are.
    if (Object.prototype.toString.call(part) !== '[object Object]') return part;
    return Object.fromEntries(
      Object.entries(part as object).map(([key, inner]) => [rename(key), copy(inner)]),
    );
  };
  return copy(value);
}

export const strHumpToUnderline = (name: string) =>
  name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
const strUnderlineToHump = (name: string) =>
  name.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());

/** `price_method` to `priceMethod`. */
export const underlineToHump = <T = any>(value: unknown) => withKeys(value, strUnderlineToHump) as T;
/** `priceMethod` to `price_method`. */
export const humpToUnderline = <T = any>(value: unknown) => withKeys(value, strHumpToUnderline) as T;
