import type { Feature } from '@/app/nav/registry';
import type { RouteTable } from '@/app/nav/routes';
import { screensOf } from '@/app/nav/screensOf';
import { homeLabels, homeTab } from './labels';

export { iswebviewModule, toItemModule } from './toItemModule';

declare module '@/app/nav/routes' {
  interface Routes {
    OrderDisplayMenu: { pageLabel: string; isNewYear?: boolean };
    searchAll: { url: string };
    promotionQRCode: {};
  }
}

const screen = screensOf(() => import('./screens'));

const routes: RouteTable<'OrderDisplayMenu' | 'searchAll' | 'promotionQRCode'> = {
  OrderDisplayMenu: screen('OrderDisplayMenu'),
  searchAll: screen('SearchAll'),
  promotionQRCode: screen('PromotionQRCode'),
};

/** The home tab: the way into every module. */
export const feature: Feature = {
  tabs: { Home: screen('HomeContainer') },
  routes,
  labels: { [homeTab]: homeLabels },
};
