import type { ParamsOf } from '@/base/nav/routes';
import { routes as construction } from './construction/routes';
import { routes as cooperation } from './cooperation/routes';
import { routes as filing } from './filing/routes';
import { routes as finance } from './finance/routes';
import { routes as home } from './home/routes';
import { routes as journal } from './journal/routes';
import { routes as logistics } from './logistics/routes';
import { routes as orders } from './orders/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...home,
  ...construction,
  ...orders,
  ...logistics,
  ...finance,
  ...journal,
  ...filing,
  ...cooperation,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
