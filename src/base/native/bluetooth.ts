import * as IntentLauncher from 'expo-intent-launcher';
import { PermissionsAndroid, Platform } from 'react-native';
import { isIOS } from '../constStr';
import { emitEvent } from '../events';
import { tell } from '../tell';
import type { BluetoothBridge } from './bridge';

const accepted = -1;

/** As far as is known: the phone tells only in answer to a request. One to switch on what is on changes nothing. */
let isOn = false;

async function request(on: boolean) {
  if (isIOS) return tell('请在系统设置中开关蓝牙');
  if (Number(Platform.Version) >= 31) {
    await PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
  }
  try {
    const { resultCode } = await IntentLauncher.startActivityAsync(
      `android.bluetooth.adapter.action.REQUEST_${on ? 'ENABLE' : 'DISABLE'}`,
    );
    if (resultCode === accepted) isOn = on;
  } catch {
    tell('请在系统设置中开关蓝牙');
  }
  emitEvent('BlueToothOn', isOn);
}

export const bluetooth: BluetoothBridge = {
  getBlueToothStatus(callback) {
    callback?.(isOn);
    emitEvent('BlueToothOn', isOn);
  },
  BlueToothChange: (on) => void request(on),
  changeBlueTooth: () => void request(true),
};
