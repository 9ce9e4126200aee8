import type { ParamsOf } from '@/base/nav/routes';
import { routes as loading } from './loading/routes';
import { routes as tracking } from './tracking/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...loading,
  ...tracking,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
