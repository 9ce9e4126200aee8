import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** The developers' page: every shared component in its main states. Open it at `#showcase`. */
export const feature: Feature = { routes };
