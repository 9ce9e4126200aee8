import type { Place } from '@/base/native/bridge';
import { PluginList } from '@/base/native/PluginList';
import { platformName } from '@/base/net/version';

const findPlace = () => new Promise<Place>(PluginList.getLocation);
let place: Promise<Place> | undefined;

/** Indoors a phone looks for its place for seconds: where it may, it begins before the user has typed. */
export async function findPlaceEarly() {
  const { mayFindPlace } = await import('@/base/native/place');
  if (await mayFindPlace()) place = findPlace();
}

const encoded = (text = '') => encodeURIComponent(text);

/** What every login tells of the phone. */
export async function loginData() {
  const [{ province, city, district }, push, version] = await Promise.all([
    place ?? findPlace(),
    new Promise(PluginList.getPushToken),
    new Promise(PluginList.getAppVersion),
  ]);
  return {
    application: 'DivazeZuro',
    province: encoded(province),
    city: encoded(city),
    county: encoded(district),
    ixtoken: push.ixtoken ?? '',
    EMASToken: push.EMASToken ?? '',
    ver: `${platformName}_${version}`,
    Platform: platformName,
  };
}
