import { isMakerPage } from '@/base/makerPages';
import { PluginList } from '@/base/native/PluginList';
import { withQuery } from '@/base/net/address';
import { getAsyncStorage } from '@/base/storage/store';

export const readVersion = () => new Promise<string>((done) => PluginList.getAppVersion(done));

/** The address of an activity's page. Only the maker's own gets to know who opens it. */
export async function activityPage(htmlurl: string, token: string, operaurl = '') {
  return withQuery(htmlurl, {
    token: isMakerPage(htmlurl) ? token : null,
    operaurl,
    usertype: (await getAsyncStorage('usertype')) ?? '',
    appver: 'v8',
    appversion: await readVersion(),
  });
}

/** An address as a browser tells it. */
const inFull = (address: string) => {
  try {
    return new URL(address).href;
  } catch {
    return address;
  }
};

export const beginsWith = (address: string, start: string) => inFull(address).startsWith(inFull(start));

export const hasSameHost = (one: string, other: string) => {
  try {
    return new URL(one).host === new URL(other).host;
  } catch {
    return false;
  }
};
