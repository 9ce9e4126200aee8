import { service } from '../service.ts';
import { projectSystem } from './system.ts';

/** Building by barcode, installers, progress. */
export const construction = service('/project/construction', projectSystem, () => ({}));
