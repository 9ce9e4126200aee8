import { inPath, type Terms } from '../terms.ts';

/** How the order system wants to be called. */
export const orderSystem: Terms = { token: inPath, system: 'order' };
