import type { RouteTable } from '@/base/nav/routes';
import { screensOf } from '@/base/nav/screensOf';

declare module '@/base/nav/routes' {
  interface Routes {
    OrderDisplayMenu: { pageLabel: string; isNewYear?: boolean };
    searchAll: { url: string };
    promotionQRCode: {};
  }
}

export const screen = screensOf(() => import('./screens'));

export const routes = {
  OrderDisplayMenu: screen('OrderDisplayMenu'),
  searchAll: screen('SearchAll'),
  promotionQRCode: screen('PromotionQRCode'),
} satisfies Partial<RouteTable>;
