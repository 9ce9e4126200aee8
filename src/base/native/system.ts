import Constants from 'expo-constants';
import { PixelRatio } from 'react-native';
import { emitEvent } from '../events';
import { disk } from '../files/disk';
import { turnTo } from '../platform/orientation';
import type { Folders, SystemBridge } from './bridge';
import { installation } from './installation';
import { SpeechModule } from './speech';

declare module '../events' {
  interface AppEvents {
    /** Somebody waits for a barcode. The scanner of the root layer answers. */
    startBarCode: (code: string) => void;
  }
}

/** The app keeps its files in a folder of its own, for which it needs no permission. */
const folders: Folders = { DOCUMENTS_PATH: disk.documents };

export const system: SystemBridge = {
  ...folders,
  getDirectoryPaths: (callback) => callback(folders),
  checkManagePermission: async () => true,
  /** The app may start anew while the screen lies on its side. */
  initSystem: () => void turnTo('PORTRAIT'),
  getAppVersion: installation.getVersion,
  getJSCodeVersion: (callback) => callback({ jsCodeVersion: Constants.expoConfig?.version }),
  /** The usage statistics are a service of the app's own native module. Without that nothing counts. */
  eventCountWithAttributes() {},
  getStatusBarHeight: (callback) => callback(PixelRatio.getPixelSizeForLayoutSize(Constants.statusBarHeight)),
  /** The newest text counts: what is still being said is cut short. */
  speak(text) {
    SpeechModule.stop();
    SpeechModule.speak({ text, language: 'zh-CN' }, () => {});
  },
  startBarCode: (callback) => emitEvent('startBarCode', callback),
  getLocation: (callback) =>
    void import('./place')
      .then(({ findPlace }) => findPlace())
      .catch(() => ({}))
      .then(callback),
};
