import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Customers: their files, figures and visits, and the library of risks. */
export const feature: Feature = { routes };
