import { service } from '../service.ts';
import { projectSystem } from './system.ts';

/** Payment requests, visas, claims. */
export const finance = service('/project/finance', projectSystem, () => ({}));
