import type { Feature } from '@/base/nav/registry';
import { homeLabels, homeTab } from './labels';
import { routes } from './routes';

export { toItemModule } from './toItemModule';

/** The way into every module. */
export const feature: Feature = { routes, labels: { [homeTab]: homeLabels } };
