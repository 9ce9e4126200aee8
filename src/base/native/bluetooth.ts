import * as IntentLauncher from 'expo-intent-launcher';
import { AppState, PermissionsAndroid, Platform } from 'react-native';
import Bluetooth from 'react-native-bluetooth-classic';
import { isIOS } from '../constStr';
import { emitEvent } from '../events';
import { tell } from '../tell';
import type { BluetoothBridge } from './bridge';

let isOn = false;

/** An iPhone would ask the user for permission. */
const readState = async () => !isIOS && Bluetooth.isBluetoothEnabled();

function follow(on: boolean) {
  if (on === isOn) return;
  isOn = on;
  emitEvent('BlueToothOn', on);
}

if (!isIOS) {
  Bluetooth.onStateChanged(({ enabled }) => follow(enabled));
  // In the background the app hears of no change.
  AppState.addEventListener('change', (state) => state === 'active' && void readState().then(follow));
}

async function tellState(callback?: (on: boolean) => void) {
  isOn = await readState();
  callback?.(isOn);
  emitEvent('BlueToothOn', isOn);
}

async function request(on: boolean) {
  if (isIOS) return tell('请在系统设置中开关蓝牙');
  if (Number(Platform.Version) >= 31) {
    await PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
  }
  try {
    await IntentLauncher.startActivityAsync(
      `android.bluetooth.adapter.action.REQUEST_${on ? 'ENABLE' : 'DISABLE'}`,
    );
  } catch {
    tell('请在系统设置中开关蓝牙');
  }
  await tellState();
}

export const bluetooth: BluetoothBridge = {
  getBlueToothStatus: (callback) => void tellState(callback),
  BlueToothChange: (on) => void request(on),
  changeBlueTooth: () => void request(true),
};
