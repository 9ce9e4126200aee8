import type { RouteName } from '@/base/nav/routes';
import { startApp } from './app';
import { enter } from './systems';

/** Opens a screen of a project's money as the menu of the project does; `more` overrides what it gets. */
export async function openFinance(at: RouteName, more: { urls?: object; [name: string]: unknown } = {}) {
  const urls = { ...(await enter('project', `/project/${at}`, 'u1')), ...more.urls };
  await startApp({ as: 'u1', at, params: { pjId: 101, pjName: '万达', ...more, urls } as any });
  return urls;
}
