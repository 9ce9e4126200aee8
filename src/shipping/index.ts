import type { Feature } from '@/base/nav/registry';
import { listenToNotices } from './home/planNotices';
import { routes } from './routes';

listenToNotices();

/** Shipping: plans, fittings, waybills. */
export const feature: Feature = { routes };
