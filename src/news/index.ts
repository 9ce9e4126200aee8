import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Messages, notices, news and activities. */
export const feature: Feature = {
  routes,
  tabs: { NewsList: 'NewsListIndex', Community: 'SystemMessageIndex' },
};
