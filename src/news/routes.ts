import type { ParamsOf } from '@/base/nav/routes';
import { routes as achievements } from './achievements/routes';
import { routes as activities } from './activities/routes';
import { routes as articles } from './articles/routes';
import { routes as feedback } from './feedback/routes';
import { routes as notices } from './notices/routes';
import type * as screens from './screens';

/** The screens of the module by route name. Each of its folders names its own. */
export const routes = {
  ...achievements,
  ...activities,
  ...articles,
  ...feedback,
  ...notices,
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
