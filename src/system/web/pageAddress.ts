import Constants from 'expo-constants';
import { isIOS, StatusBarHeight } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { isMakerPage } from '@/base/makerPages';
import { PluginList } from '@/base/native/PluginList';
import { withQuery } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';

export interface WebPageParams {
  url?: string;
  urls?: Urls;
  pageTitle?: string;
  /** Of the bar, and of the strip that stays of it. */
  navColor?: string;
  /** The page draws its own bar. */
  noNav?: boolean;
  /** The app's bar stays, whatever the page does. */
  showNav?: boolean;
  /** Given to the page in place of the main token. */
  token?: string;
  /** Further values for the page's address. */
  urlOtherParam?: object;
}

const statusBarHeight = isIOS ? Constants.statusBarHeight || 44 : StatusBarHeight;

/** The address of a page, with what it has to know of the app. */
export async function pageAddress({ url, token, urlOtherParam }: WebPageParams) {
  if (!url) return '';
  const utdid = await new Promise<string>(PluginList.getUtdId);
  const login = isDataValid(token) ? token : await readMainToken();
  return withQuery(url, {
    from: 'app',
    utdid,
    top: statusBarHeight,
    token: isTokenLogin(login) ? login : null,
    ...urlOtherParam,
    ...(!isMakerPage(url) && { token: null }),
  });
}
