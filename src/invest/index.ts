import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Investment promotion: the hall, sign-ups, brand funds, projects at a fixed price. */
export const feature: Feature = { routes };
