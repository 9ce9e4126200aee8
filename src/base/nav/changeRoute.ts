import { emitEvent } from '../events';
import { topRoute } from './nav';

let announced: string | undefined;

/** Tells which screen is on top, after every finished transition that changed it. */
export function announceTopRoute() {
  const top = topRoute();
  if (!top || top.key === announced) return;
  announced = top.key;
  emitEvent('changeRoute', top.name);
}
