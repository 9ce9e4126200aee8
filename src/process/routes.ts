import type { ParamsOf } from '@/base/nav/routes';
import { routes as attributes } from './attributes/routes';
import { routes as authorisation } from './authorisation/routes';
import { routes as claims } from './claims/routes';
import { routes as discount } from './discount/routes';
import { routes as filing } from './filing/routes';
import { routes as goodsback } from './goodsback/routes';
import { routes as partner } from './partner/routes';
import { routes as quality } from './quality/routes';
import { routes as subsidy } from './subsidy/routes';
import { routes as tax } from './tax/routes';
import { routes as transfer } from './transfer/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...attributes,
  ...authorisation,
  ...claims,
  ...discount,
  ...filing,
  ...goodsback,
  ...partner,
  ...quality,
  ...subsidy,
  ...tax,
  ...transfer,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
