import Geolocation from '@react-native-community/geolocation';
import { reverseGeocodeAsync } from 'expo-location';
import { findPlace } from '@/base/native/place';

jest.mock('expo-location', () => ({
  requestForegroundPermissionsAsync: async () => ({ granted: true }),
  reverseGeocodeAsync: jest.fn(() => new Promise(() => {})),
}));

test('a phone that names places slowly keeps one login waiting, and for three seconds', async () => {
  const coords = { latitude: 29.1, longitude: 119.65 };
  jest.spyOn(Geolocation, 'getCurrentPosition').mockImplementation((done) => done({ coords } as never));
  jest.useFakeTimers();
  const first = findPlace();
  await jest.advanceTimersByTimeAsync(3000);
  const jinhua = { province: '浙江省', city: '金华市' };
  expect([await first, await findPlace()]).toEqual([jinhua, jinhua]);
  expect(reverseGeocodeAsync).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
