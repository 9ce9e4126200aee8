import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** The central store, its vehicles, delivery papers and labels. */
export const feature: Feature = { routes };
