import { emitEvent } from '../events';
import { navigationRef } from './nav';

let announced: string | undefined;

/** Tells which screen is on top, after every finished transition that changed it. */
export function announceTopRoute() {
  const top = navigationRef.isReady() ? navigationRef.getRootState()?.routes.at(-1) : undefined;
  if (!top || top.key === announced) return;
  announced = top.key;
  emitEvent('changeRoute', top.name);
}
