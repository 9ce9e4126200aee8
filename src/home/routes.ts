import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';
import type * as startScreens from './startScreens';

/** The screens of the module by route name. */
export const startRoutes = { searchAll: 'SearchAll' } as const;
export const routes = {
  OrderDisplayMenu: 'OrderDisplayMenu',
  promotionQRCode: 'PromotionQRCode',
} as const;

declare module '@/base/nav/routes' {
  interface Routes
    extends ParamsOf<typeof startScreens, typeof startRoutes>, ParamsOf<typeof screens, typeof routes> {}
}
