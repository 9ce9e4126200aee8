import type { Feature } from '@/app/nav/registry';
import type { RouteTable } from '@/app/nav/routes';
import { homeLabels, homeTab } from './labels';

export { iswebviewModule, toItemModule } from './toItemModule';

declare module '@/app/nav/routes' {
  interface Routes {
    OrderDisplayMenu: { pageLabel: string; isNewYear?: boolean };
    searchAll: { url: string };
    promotionQRCode: {};
  }
}

const routes: RouteTable<'OrderDisplayMenu' | 'searchAll' | 'promotionQRCode'> = {
  OrderDisplayMenu: () => import('./OrderDisplayMenu'),
  searchAll: () => import('./search/SearchAll'),
  promotionQRCode: () => import('./promotion/PromotionQRCode'),
};

/** The home tab: the way into every module. */
export const feature: Feature = {
  tabs: { Home: () => import('./HomeContainer') },
  routes,
  labels: { [homeTab]: homeLabels },
};
