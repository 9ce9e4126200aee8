import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Quality after-sales, from the report to the repair. */
export const feature: Feature = { routes };
