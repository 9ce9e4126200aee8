import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

export const feature: Feature = { routes };
