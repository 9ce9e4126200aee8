import { backends, type Backend } from '@/base/backends';
import { emitEvent } from '@/base/events';

/** The applications for an early start have the order system's token, and want it elsewhere. */
export const specialStart: Backend = { ...backends.order, token: { query: 'token' }, wrapsBody: true };

/** Mostly somebody else was quicker. The lists then show what is left to do. */
export function refused(code?: number) {
  if (code !== undefined) emitEvent('refreshSpecialListData');
}
