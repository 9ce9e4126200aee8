import { service } from '../service.ts';
import { projectSystem } from './system.ts';

/** Prefab orders. */
export const orders = service('/project/orders', projectSystem, () => ({}));
