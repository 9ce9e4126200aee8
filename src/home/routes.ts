import type { RouteTable } from '@/app/nav/routes';
import { screensOf } from '@/app/nav/screensOf';

declare module '@/app/nav/routes' {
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
