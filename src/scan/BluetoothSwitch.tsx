/*
 * Draws a small switch whose colour follows the latest `BlueToothOn` event. A press only sends a
 * request to the native side and sets no state itself, so `isOn` waits for the next event.
 */
import { Keyboard, StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

/** Shows whether the phone's Bluetooth is on, for hand scanners, and switches it. */
export class BluetoothSwitch extends Holder<{}, { isOn: boolean }> {
  override state = { isOn: false };

  /**
   * The listener is in place before the status is asked for, so that an event raised by the
   * request is not missed.
   */
  protected override opened() {
    this.listen('BlueToothOn', (isOn) => this.setState({ isOn }));
    PluginList.getBlueToothStatus();
  }

  /**
   * Switching off is sent at once; switching on is sent only after the user agrees, and declining
   * sends nothing.
   */
  private turn = async () => {
    Keyboard.dismiss();
    if (this.state.isOn) return PluginList.BlueToothChange(false);
    if (await this.ask({ title: '温馨提示', text: '确定打开蓝牙？' })) PluginList.BlueToothChange(true);
  };

  override render() {
    const { isOn } = this.state;
    return (
      <Touch
        role="switch"
        aria-label="蓝牙"
        aria-checked={isOn}
        delayPressOut={500}
        onPressOut={() => void this.turn()}
        hitSlop={10}
        style={[styles.face, { backgroundColor: isOn ? colours.blue : '#BDC3CB' }]}
      >
        <IconFont name="lanya" color={colours.white} size={Size(14)} />
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  face: { width: 22, height: 22, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
});
