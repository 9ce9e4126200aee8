import type { Terms } from '../../terms.ts';

/** What is sent for a project names it in the path. */
export const forProject: Terms = { values: ['path', 'body'] };
