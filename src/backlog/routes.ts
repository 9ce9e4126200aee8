import type { ParamsOf } from '@/base/nav/routes';
import { routes as bidding } from './bidding/routes';
import { routes as fees } from './fees/routes';
import { routes as handling } from './handling/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...bidding,
  ...fees,
  ...handling,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
