import type { ParamsOf } from '@/base/nav/routes';
import { routes as albums } from './albums/routes';
import { routes as audience } from './audience/routes';
import { routes as editor } from './editor/routes';
import { routes as lists } from './lists/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...albums,
  ...audience,
  ...editor,
  ...lists,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
