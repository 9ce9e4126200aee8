/** Behind the title of a row: what is chosen may be longer than its lines. */
export const countOf = (chosen: unknown[]) => (chosen.length ? `（已选${chosen.length}）` : undefined);
