import type { Feature } from '@/base/nav/registry';
import { homeLabels, homeTab } from './labels';
import { routes } from './routes';

export { iswebviewModule, toItemModule } from './toItemModule';

/** The home tab: the way into every module. */
export const feature: Feature = {
  tabs: { Home: 'HomeContainer' },
  routes,
  labels: { [homeTab]: homeLabels },
};
