import { reloadAppAsync } from 'expo';
import * as Application from 'expo-application';
import { Linking, Platform } from 'react-native';
import { isIOS } from '../constStr';
import { tell } from '../tell';
import type { InstallationBridge } from './bridge';

const sdk = isIOS ? 0 : Number(Platform.Version);

export const installation: InstallationBridge = {
  getVersion: (callback) => callback(Application.nativeApplicationVersion ?? ''),
  reStartApp: () => void reloadAppAsync(),
  /** The phone's app market knows the newest version. */
  forceUpdate: () =>
    void Linking.openURL(`market://details?id=${Application.applicationId}`).catch(() =>
      tell('请到应用市场检查更新'),
    ),
  AndroidSdkVer: sdk,
  CanSetDarkStatus: isIOS || sdk >= 23,
};
