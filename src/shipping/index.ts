import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Shipping: plans, fittings, waybills. */
export const feature: Feature = { routes };
