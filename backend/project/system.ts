import { inPath, type Terms } from '../terms.ts';

/** How the project system wants to be called. */
export const projectSystem: Terms = { token: inPath, system: 'project' };
