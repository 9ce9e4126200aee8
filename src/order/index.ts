import type { Feature } from '@/app/nav/registry';
import { routes } from './routes';

export { enterOrderSystem, roleOf } from './entry';
export type { OrderRouteTable, Role } from './records';

export const feature: Feature = { routes };
