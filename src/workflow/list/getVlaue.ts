/** A value of an application as cards show it: a text, a number, or an option by its text. */
export function getVlaue(value: unknown): string {
  if (typeof value === 'string' || typeof value === 'number') return String(value);
  return (value as { text?: string } | null | undefined)?.text || '-';
}
