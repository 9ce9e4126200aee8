import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** The base general store. */
export const feature: Feature = { routes };
