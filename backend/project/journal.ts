import { service } from '../service.ts';
import { projectSystem } from './system.ts';

/** What was done on site. */
export const journal = service('/project/journal', projectSystem, () => ({}));
