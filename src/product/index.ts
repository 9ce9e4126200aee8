import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Products, their prices and materials. */
export const feature: Feature = { routes, tabs: { Product: 'ProductTabIndex' } };
