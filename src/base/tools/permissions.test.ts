import { PermissionsAndroid, Platform, type Permission } from 'react-native';
import { checkAndroidPermissions, checkAndroidRequestPermissions, getAndroidPermission } from './permissions';

/** An Android phone: what it has granted, and what its user answers. */
const phone = {
  granted: [] as Permission[],
  answers: {} as Record<string, string>,
  asked: [] as Permission[],
};

// A test runs as a browser does, where 'react-native' stands for these two modules.
jest.mock('react-native-web/dist/exports/Platform', () => ({ OS: 'android', Version: 30 }));
jest.mock('react-native-web/dist/index', () => ({
  PermissionsAndroid: {
    check: async (permission: Permission) => phone.granted.includes(permission),
    request: async (permission: Permission) => {
      phone.asked.push(permission);
      return phone.answers[permission];
    },
  },
}));

const camera = 'android.permission.CAMERA';
const storage = 'android.permission.WRITE_EXTERNAL_STORAGE';
const place = 'android.permission.ACCESS_COARSE_LOCATION';

beforeEach(() => Object.assign(phone, { granted: [camera], answers: {}, asked: [] }));
afterEach(() => void Object.assign(Platform, { Version: 30 }));

test.each([
  ['granted', 2, [storage, place]],
  ['denied', 0, [storage]],
  ['never_ask_again', 1, [storage]],
])('with the storage %s the answer is %i', async (answer, result, asked) => {
  phone.answers = { [storage]: answer, [place]: 'granted' };
  expect(await checkAndroidRequestPermissions([camera, storage, place])).toBe(result);
  expect(phone.asked).toEqual(asked);
});

test('looking asks nothing', async () => {
  expect(await checkAndroidPermissions([camera])).toBe(0);
  expect(await checkAndroidPermissions([camera, storage])).toBe(1);
  expect(phone.asked).toEqual([]);
});

test.each([
  ['granted', 'granted'],
  ['denied', 0],
  ['never_ask_again', 1],
])('a single one that is %s calls back with %p', async (answer, told) => {
  phone.answers = { [storage]: answer };
  const result = await new Promise((done) => getAndroidPermission(storage, () => done('granted'), done));
  expect(result).toBe(told);
});

test('a check that fails is a refusal without an answer', async () => {
  jest.spyOn(PermissionsAndroid, 'check').mockRejectedValueOnce(new Error());
  expect(
    await new Promise((done) => getAndroidPermission(storage, () => done('granted'), done)),
  ).toBeUndefined();
});

test('Android 13 has no storage permissions to ask for', async () => {
  Object.assign(Platform, { Version: 33 });
  expect(await checkAndroidRequestPermissions([storage])).toBe(2);
  expect(phone.asked).toEqual([]);
});
