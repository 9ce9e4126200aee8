import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Samples: where they are, and applications for new ones. */
export const feature: Feature = { routes };
