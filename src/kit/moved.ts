/** To the front, one place towards it, one towards the end, to the end. */
export type Move = 'first' | 'up' | 'down' | 'last';

/** The places that an entry can go to; its own where it can't go that way. */
const places: Record<Move, (index: number, last: number) => number> = {
  first: () => 0,
  up: (index) => Math.max(index - 1, 0),
  down: (index, last) => Math.min(index + 1, last),
  last: (_, last) => last,
};

/** A copy of a list in which one entry has moved. The same list says that the entry can't go that way. */
export function moved<T>(list: T[], index: number, move: Move): T[] {
  const place = places[move](index, list.length - 1);
  if (place === index || !(index in list)) return list;
  const others = list.filter((_, other) => other !== index);
  return [...others.slice(0, place), list[index]!, ...others.slice(place)];
}
