import type { Feature } from '@/base/nav/registry';
import { homeLabels, homeTab } from './labels';
import { routes, screen } from './routes';

export { iswebviewModule, toItemModule } from './toItemModule';

/** The home tab: the way into every module. */
export const feature: Feature = {
  tabs: { Home: screen('HomeContainer') },
  routes,
  labels: { [homeTab]: homeLabels },
};
