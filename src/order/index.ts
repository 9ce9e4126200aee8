import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

export { orderEntry } from './entry';
export type { OrderRouteTable } from './records';

export const feature: Feature = { routes };
