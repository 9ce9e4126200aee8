import type { ParamsOf } from '@/base/nav/routes';
import { routes as figures } from './figures/routes';
import { routes as files } from './files/routes';
import { routes as manage } from './manage/routes';
import { routes as risk } from './risk/routes';
import { routes as sections } from './sections/routes';
import { routes as visits } from './visits/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...figures,
  ...files,
  ...manage,
  ...risk,
  ...sections,
  ...visits,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
