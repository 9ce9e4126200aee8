import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Backlog stock: its handling, its fees, and the bidding for it. */
export const feature: Feature = { routes };
