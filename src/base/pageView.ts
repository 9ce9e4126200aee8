import { PluginList } from './native/PluginList';
import { withPath, withQuery } from './net/address';
import type { MenuItem } from './records';
import { settings } from './settings';
import { get } from './tools/requests';
import { getToken } from './tools/tokens';

const pageViews = `${settings.platformUrl}/vkq.php/api/PvLogs/addpv`;
const nothing = () => undefined;

/** Sends a page-view report. How it ends interests nobody. */
const report = (addressOf: (userphone: string, token: string) => string) =>
  PluginList.getUtdId((userphone) => getToken((token) => get(addressOf(userphone, token), nothing, nothing)));

/** For a tab. */
export const reportTabPv = (viewmodel: string) =>
  report((userphone, token) => withQuery(pageViews, { viewmodel, from: 'app', userphone, token }));

/** For a module of the home, which may have an address of its own for it. */
export function reportTick({ name, urls }: Pick<MenuItem, 'name' | 'urls'>) {
  const address = urls?.pvlogurl || (name && withPath(pageViews, { viewmodel: name, from: 'app' }));
  if (address) report((userphone, token) => withQuery(withPath(address, { token }), { userphone }));
}
