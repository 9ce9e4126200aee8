import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Contract applications: one form base for all contract types. */
export const feature: Feature = { routes };
