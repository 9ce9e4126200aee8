import type { CommonParams, ParamsOf } from '@/base/nav/routes';
import { routes as declaration } from './declaration/routes';
import { routes as orders } from './orders/routes';
import type { CaseDetailParams, HandlingParams, ReviewParams, SporadicDetailParams } from './params';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = { ...declaration, ...orders } as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {
    /** Not built yet. Whoever builds one names it in the routes of its folder and takes it away here. */
    AfterSaleDetail: CaseDetailParams;
    AfterSaleDetailExternal: SporadicDetailParams;
    AfterSaleOperaNew: HandlingParams;
    AfterSaleOpera: Omit<HandlingParams, 'doortype'>;
    AfterSaleReview: ReviewParams;
    AfterSaleDoorMiddleMy: CommonParams;
  }
}
