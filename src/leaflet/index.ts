import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** E-albums of products, and micro leaflets. */
export const feature: Feature = { routes };
