import { service } from '../service.ts';
import { projectSystem } from './system.ts';

/** Delivery notes, transfers, arrivals. */
export const logistics = service('/project/logistics', projectSystem, () => ({}));
