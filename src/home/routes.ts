import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  searchAll: 'SearchAll',
  OrderDisplayMenu: 'OrderDisplayMenu',
  promotionQRCode: 'PromotionQRCode',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
