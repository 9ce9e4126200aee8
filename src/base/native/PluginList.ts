import { DeviceEventEmitter, NativeEventEmitter, NativeModules } from 'react-native';
import { isIOS } from '../constStr';
import { emitEvent } from '../events';
import { bluetooth } from './bluetooth';
import type { NativeBridge } from './bridge';
import { fileViewer } from './fileViewer';
import { identity } from './identity';
import { installation } from './installation';
import { netTrace } from './netTrace';
import { otherApps } from './otherApps';
import { push } from './push';
import { useTesmarSQl } from './scanDatabase';
import { system } from './system';

const bridge: NativeBridge = {
  ...identity,
  ...installation,
  ...system,
  ...push,
  ...fileViewer,
  ...otherApps,
  ...bluetooth,
  ...netTrace,
  useTesmarSQl,
};

/** The app's own native module, where the phone has it, wins for every operation that it has. */
function preferring(own: NativeBridge): NativeBridge {
  const source = isIOS ? new NativeEventEmitter(own as never) : DeviceEventEmitter;
  for (const event of ['BlueToothOn', 'NetTraceUpdate', 'planPushClicked'] as const) {
    source.addListener(event, (payload) => emitEvent(event, payload));
  }
  const names = [
    ...Object.keys(bridge),
    'ExternalStorageDirectory',
    'DOWNLOADS_PATH',
  ] as (keyof NativeBridge)[];
  return Object.fromEntries(names.map((name) => [name, own[name] ?? bridge[name]])) as never;
}

export const PluginList: NativeBridge = NativeModules.PluginList
  ? preferring(NativeModules.PluginList)
  : bridge;
