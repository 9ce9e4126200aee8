import type { Feature } from '@/base/nav/registry';
import { homeLabels, homeTab } from './labels';
import { routes, startRoutes } from './routes';

export { toItemModule } from './toItemModule';

/** The home tab: the way into every module. */
export const start: Feature = { routes: startRoutes, tabs: { Home: 'HomeContainer' } };
export const feature: Feature = { routes, labels: { [homeTab]: homeLabels } };
