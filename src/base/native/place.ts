import * as Location from 'expo-location';
import { Platform } from 'react-native';
import type { Place } from './bridge';
import { findPosition } from './position';
import { failAfter } from '../failAfter';
import { getAsyncStorage, setStorage } from '../storage/store';

declare module '../storage/keys' {
  interface StorageRecords {
    /** The phone was too slow to name a place. */
    slowPlaceNames: string;
  }
}

const isBrowser = Platform.OS === 'web';

const patience = 3000;

type Position = Awaited<ReturnType<typeof findPosition>>;

/** Not every phone, and no browser, can name a place. The nearest city does where a district isn't needed. */
async function nearestCity({ longitude, latitude }: Position): Promise<Place> {
  const { cities } = await import('./cities');
  const narrowing = Math.cos((latitude * Math.PI) / 180);
  const found = Object.entries(cities).flatMap(([province, list]) =>
    list.split(',').map((entry) => {
      const [name = '', east, north] = entry.split(' ');
      const isCity = province.endsWith('市') || province.endsWith('特别行政区');
      return {
        distance: Math.hypot((Number(east) - longitude) * narrowing, Number(north) - latitude),
        place: isCity ? { province, city: province, district: name } : { province, city: name },
      };
    }),
  );
  const nearest = found.reduce((one, other) => (other.distance < one.distance ? other : one));
  // In degrees: some 300 km. Farther off, the place is in another country.
  return nearest.distance < 3 ? nearest.place : {};
}

/**
 * The phone alone knows districts and borders. But until it has answered, nothing else that goes through Expo does, such
 * as keeping a login: a slow one is asked only once.
 */
async function askForNames(position: Position) {
  if (isBrowser || (await getAsyncStorage('slowPlaceNames'))) return undefined;
  const start = Date.now();
  const names = await failAfter(patience, Location.reverseGeocodeAsync(position)).catch(() => []);
  if (Date.now() - start >= patience) await setStorage('slowPlaceNames', '1');
  return names[0];
}

async function locate(): Promise<Place> {
  const position = await findPosition();
  const address = await askForNames(position);
  if (!address?.region) return nearestCity(position);
  return {
    province: address.region,
    city: address.city ?? address.subregion ?? undefined,
    district: address.district ?? undefined,
  };
}

/** Whether the user has allowed it already. Not every browser tells. */
export async function mayFindPlace() {
  try {
    return (await Location.getForegroundPermissionsAsync()).granted;
  } catch {
    return false;
  }
}

/** The user may take his time to allow it. A browser asks while it looks, and many a user leaves its question open. */
export async function findPlace() {
  const isAllowed = isBrowser || (await Location.requestForegroundPermissionsAsync()).granted;
  return isAllowed ? failAfter(8000, locate()) : {};
}
