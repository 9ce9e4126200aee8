import type { ParamsOf } from '@/base/nav/routes';
import { routes as fund } from './fund/routes';
import { routes as hall } from './hall/routes';
import { routes as platform } from './platform/routes';
import { routes as signup } from './signup/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...fund,
  ...hall,
  ...platform,
  ...signup,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
