/**
 * A date text of a server or an input in local time; a part that is missing is the earliest one. The phone's script
 * engine itself reads no "yyyy/MM/dd", and takes "yyyy-MM-dd" for a day in Greenwich.
 */
export function parseDate(value: Date | string | null | undefined): Date | undefined {
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? undefined : value;
  const text = String(value ?? '').trim();
  const parts = /^(\d{4})[-/.](\d{1,2})(?:[-/.](\d{1,2})(?:[ T]+(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?)?/.exec(
    text,
  );
  if (!parts) return undefined;
  // With a time zone the text names a moment, wherever the phone is.
  const zoned = /T.*(Z|[+-]\d{2}:?\d{2})$/.test(text);
  if (zoned) return new Date(text.replace(/([+-]\d{2})(\d{2})$/, '$1:$2'));
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0] = parts
    .slice(1)
    .map((part) => (part === undefined ? undefined : Number(part)));
  return new Date(year, month - 1, day, hour, minute, second);
}
