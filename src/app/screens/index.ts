import type { Feature } from '../nav/registry';
import { routes } from './routes';

export const feature: Feature = { routes };
