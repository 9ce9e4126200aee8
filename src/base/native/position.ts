import Geolocation, { type GeolocationResponse } from '@react-native-community/geolocation';

Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' });

/** Asks the phone itself: Expo's module asks Google's services, which the phones of many users don't have. */
export const findPosition = () =>
  new Promise<GeolocationResponse['coords']>((done, fail) =>
    Geolocation.getCurrentPosition(({ coords }) => done(coords), fail, {
      maximumAge: 600_000,
      timeout: 8000,
    }),
  );
