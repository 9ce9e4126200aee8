import AsyncStorage from '@react-native-async-storage/async-storage';
import { configure } from '@testing-library/react-native';
import { TextDecoder } from 'node:util';
import { NativeModules } from 'react-native';
import 'react-native-gesture-handler/jestSetup';
import { startBackend, wrongCalls } from '../backend';
import { emptyDatabases } from './sqlite';

// A busy machine takes its time.
configure({ asyncUtilTimeout: 5000 });
// Libraries warn of what is missing here on purpose.
console.warn = () => {};

// Libraries take Node's own decoder for granted where they run in Node.
Object.assign(globalThis, { TextDecoder });

// What the app still means to do when its tests are over keeps no process waiting.
const later = setTimeout;
const unheld = (...plan: Parameters<typeof later>) => Object(later(...plan)).unref();
Object.assign(globalThis, { setTimeout: Object.assign(unheld, later) });

/** The native halves of the modules, as far as the app asks them anything in a test. The others are there and empty. */
const secrets = new Map<string, string>();
const halves: Record<string, object> = {
  ExpoAudio: {
    AudioPlayer: class {
      currentStatus = {};
      addListener = () => ({ remove() {} });
      replace() {}
      setPlaybackRate() {}
      play() {}
      pause() {}
      release() {}
    },
    AudioRecorder: class {
      prepareToRecordAsync() {}
    },
  },
  ExpoMediaLibraryNext: { Album: class {}, Asset: class {}, Query: class {} },
  ExpoPushTokenManager: { getDevicePushTokenAsync: () => Promise.reject(new Error('No push service')) },
  ExpoScreenOrientation: { getOrientationAsync: async () => 1, lockAsync: async () => {} },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  },
};
const { expo } = globalThis as unknown as { expo: { modules: Record<string, object> } };
expo.modules = new Proxy(expo.modules, {
  get: (modules, name: string) => {
    const isOwn = name in modules || !/^(Expo(?!Go|ModulesCore|Updates)|Exponent|Notif)/.test(name);
    return isOwn ? modules[name] : (halves[name] ?? { addListener() {}, removeListeners() {} });
  },
});
Object.assign(NativeModules, {
  RNCGeolocation: {
    addListener() {},
    removeListeners() {},
    setConfiguration() {},
    getCurrentPosition: (_options: object, _done: () => void, fail: (reason: object) => void) => fail({}),
  },
  RNCWebViewModule: {},
  RNBluetoothClassic: { isBluetoothEnabled: async () => true, addListener() {}, removeListener() {} },
});
NativeModules.RNCSafeAreaContext.getConstants = () => ({
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 360, height: 780 },
    insets: { top: 24, right: 0, bottom: 0, left: 0 },
  },
});

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

beforeEach(async () => {
  secrets.clear();
  await AsyncStorage.clear();
  emptyDatabases();
  startBackend();
});

afterEach(() => expect(wrongCalls()).toEqual([]));
