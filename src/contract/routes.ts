import type { ParamsOf } from '@/base/nav/routes';
import { routes as letters } from './letters/routes';
import { routes as list } from './list/routes';
import { routes as projects } from './projects/routes';
import { routes as promise } from './promise/routes';
import { routes as sales } from './sales/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = { ...list, ...promise, ...sales, ...letters, ...projects } as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
