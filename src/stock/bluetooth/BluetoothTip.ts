import { Keyboard } from 'react-native';
import { isIOS } from '@/base/constStr';
import { onEvent } from '@/base/events';
import { PluginList } from '@/base/native/PluginList';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { Model } from '@/kit/Model';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** "1": nobody is asked whether to switch Bluetooth off. */
    isHideBlueToothTip: '1' | '-1';
  }
}

export const isTipHidden = async () => Number(await getAsyncStorage('isHideBlueToothTip')) === 1;
export const hideTip = (hidden: boolean) => setStorage('isHideBlueToothTip', hidden ? '1' : '-1');

/**
 * Offers to switch Bluetooth off before the user types: while a scanner is connected, the phone takes it for a keyboard
 * and shows none of its own.
 */
export class BluetoothTip extends Model {
  /** He has said no. Whoever shows his inputs anew may ask again. */
  cancelCloseBlue = false;
  private isOn = false;
  private readonly hidden = isTipHidden();
  private readonly stop = onEvent('BlueToothOn', (isOn) => (this.isOn = isOn));

  constructor(private readonly ask: (question: string) => Promise<boolean>) {
    super();
    PluginList.getBlueToothStatus();
  }

  closeBlueTooth = async () => {
    if (isIOS || !this.isOn || this.cancelCloseBlue || (await this.hidden)) return;
    // A second input must not ask as well.
    this.cancelCloseBlue = true;
    if (!(await this.ask('是否需要关闭蓝牙？'))) return;
    Keyboard.dismiss();
    PluginList.BlueToothChange(false);
    this.cancelCloseBlue = false;
  };

  override dispose() {
    this.stop();
    super.dispose();
  }
}
