import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Engineering projects: sites, orders, money, and the filing of new ones. */
export const feature: Feature = { routes };
