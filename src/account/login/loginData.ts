import { PluginList } from '@/base/native/PluginList';
import { platformName } from '@/base/net/version';

const encoded = (text = '') => encodeURIComponent(text);

/** What every login tells of the phone. */
export async function loginData() {
  const [place, push, version] = await Promise.all([
    new Promise(PluginList.getLocation),
    new Promise(PluginList.getPushToken),
    new Promise(PluginList.getAppVersion),
  ]);
  return {
    application: 'DivazeZuro',
    province: encoded(place.province),
    city: encoded(place.city),
    county: encoded(place.district),
    ixtoken: push.ixtoken ?? '',
    EMASToken: push.EMASToken ?? '',
    ver: `${platformName}_${version}`,
    Platform: platformName,
  };
}
