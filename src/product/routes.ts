import type { ParamsOf } from '@/base/nav/routes';
import { routes as catalogue } from './catalogue/routes';
import { routes as library } from './library/routes';
import { routes as materials } from './materials/routes';
import { routes as prices } from './prices/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...catalogue,
  ...library,
  ...materials,
  ...prices,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
