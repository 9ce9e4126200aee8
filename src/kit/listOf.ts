/** What counts as a list. Where there is nothing, a server may send a record or a text in its place. */
export function listOf<Row>(sent: readonly Row[] | null | undefined): Row[];
export function listOf<Row = unknown>(sent: unknown): Row[];
export function listOf(sent: unknown) {
  return Array.isArray(sent) ? sent : [];
}
