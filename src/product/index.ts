import type { Feature } from '@/base/nav/registry';
import { routes, startRoutes } from './routes';

/** Products, their prices and materials. */
export const start: Feature = { routes: startRoutes, tabs: { Product: 'ProductTabIndex' } };
export const feature: Feature = { routes };
