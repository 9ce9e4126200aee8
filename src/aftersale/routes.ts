import type { ParamsOf } from '@/base/nav/routes';
import { routes as cases } from './cases/routes';
import { routes as declaration } from './declaration/routes';
import { routes as details } from './details/routes';
import { routes as handling } from './handling/routes';
import { routes as home } from './home/routes';
import { routes as intermediate } from './intermediate/routes';
import { routes as orders } from './orders/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...home,
  ...cases,
  ...declaration,
  ...details,
  ...handling,
  ...intermediate,
  ...orders,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
