import type { Feature } from '@/base/nav/registry';
import { routes, startRoutes } from './routes';

/** Messages, notices, news and activities. */
export const start: Feature = {
  routes: startRoutes,
  tabs: { NewsList: 'NewsListIndex', Community: 'SystemMessageIndex' },
};
export const feature: Feature = { routes };
