import { emitEvent } from '../events';
import { tell } from '../tell';
import type { BluetoothBridge } from './bridge';

interface WithBluetooth {
  bluetooth?: { getAvailability(): Promise<boolean> };
}

async function tellState(callback?: (on: boolean) => void) {
  const on = (await (navigator as WithBluetooth).bluetooth?.getAvailability()) ?? false;
  callback?.(on);
  emitEvent('BlueToothOn', on);
}

const change = () => {
  tell('请在系统设置中开关蓝牙');
  void tellState();
};

export const bluetooth: BluetoothBridge = {
  getBlueToothStatus: (callback) => void tellState(callback),
  BlueToothChange: change,
  changeBlueTooth: change,
};
