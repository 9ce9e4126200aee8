import { labels } from '@/base/labels';
import { PluginList } from '@/base/native/PluginList';
import { goPageByLogin } from '@/base/nav/loginGuard';
import { reportTick } from '@/base/pageView';
import type { MenuItem } from '@/base/records';
import { homeTab } from './labels';
import { openDirectly, openings, type Tap } from './openings';

export const iswebviewModule = ({ iswebview, module_type }: MenuItem) =>
  Number(iswebview || module_type) === 1;

const coversScreen = ({ module_type }: MenuItem) => Number(module_type) === 1;

function openWebPage({ address, module, extra }: Tap) {
  const { url, urls, name, navColor, noNav, needLogin } = module;
  const open = needLogin || coversScreen(module) ? goPageByLogin : openDirectly;
  open({
    name: 'commonWebPage',
    param: {
      url: url || address,
      urls,
      pageTitle: name,
      navColor,
      noNav: coversScreen(module) || noNav,
      urlOtherParam: extra,
    },
  });
}

/** Opens a module of the home by its code, for logged-in users where it needs a login. */
export function toItemModule(
  code: string,
  address = '',
  module: MenuItem = { label: code, name: '' },
  extra: object = {},
) {
  PluginList.eventCountWithAttributes('mainModuleClick', { name: module.name || code });
  reportTick(module);

  const tap = { address, module, extra };
  if (iswebviewModule(module)) return openWebPage(tap);
  const { page, params, noNeedLogin } = labels[homeTab]?.[code] ?? {};
  if (!page) return openings[code]?.(tap);
  const open = noNeedLogin ? openDirectly : goPageByLogin;
  open({ name: page, param: { ...params, ...module, ...extra, pageTitle: module.name } });
}
