import type { World } from './world.ts';

/** Counts on from 1. A number that was deleted is not given again. */
export function nextNumber(world: World, name: string) {
  const numbers = world.shelf(`numbers of ${name}`, () => ({ last: 0 }));
  numbers.last += 1;
  return numbers.last;
}
