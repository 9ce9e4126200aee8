import { PluginList } from './native/PluginList';
import { withQuery } from './net/address';
import { settings } from './settings';
import { get } from './tools/requests';
import { getToken } from './tools/tokens';

const nothing = () => undefined;

/** Sends a page-view report for a tab. How it ends interests nobody. */
export const reportTabPv = (viewmodel: string) =>
  PluginList.getUtdId((userphone) =>
    getToken((token) =>
      get(
        withQuery(`${settings.platformUrl}/vkq.php/api/PvLogs/addpv`, {
          viewmodel,
          from: 'app',
          userphone,
          token,
        }),
        nothing,
        nothing,
      ),
    ),
  );
