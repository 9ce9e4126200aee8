import { createMultibyteEncoder } from '@exodus/bytes/multi-byte.js';
import { hasServicesEnabledAsync } from 'expo-location';
import { Platform, type Permission } from 'react-native';
import Bluetooth from 'react-native-bluetooth-classic';
import { isIOS } from '../constStr';
import { failure, success } from '../outcome';
import { tell } from '../tell';
import { checkAndroidPermissions, checkAndroidRequestPermissions } from '../tools/permissions';
import type { PrinterBridge, PrinterDevice } from './printerBridge';
import { failAfter } from '../failAfter';

const sdk = Number(Platform.Version);
/** Before Android 12 nobody has to be asked for a link, but a search tells where the user is. */
const isOld = !isIOS && sdk < 31;
/** From Android 10 on such a search finds nothing while the phone may not know its place. */
const needsPlace = isOld && sdk >= 29;
const permissions: Permission[] = isOld
  ? []
  : ['android.permission.BLUETOOTH_CONNECT', 'android.permission.BLUETOOTH_SCAN'];
const forSearch: Permission[] = isOld ? ['android.permission.ACCESS_FINE_LOCATION'] : permissions;

let device: PrinterDevice | undefined;
/** The printer that was asked for last, also while its link is not up yet. */
let wanted: string | undefined;
/** The phone refuses a second try while the first one runs. */
const tries = new Map<string, Promise<boolean>>();

function open(address: string) {
  const running =
    tries.get(address) ??
    Bluetooth.connectToDevice(address)
      .then(
        () => true,
        () => false,
      )
      .finally(() => tries.delete(address));
  tries.set(address, running);
  return running;
}

const encode = createMultibyteEncoder('gbk');

/** The bytes of a text as the printer reads them, each as a character. */
function asGbk(text: string) {
  const bytesOf = (character: string) => {
    try {
      return String.fromCharCode(...encode(character));
    } catch {
      // It has no such letter.
      return '?';
    }
  };
  return Array.from(text, bytesOf).join('');
}

const close = (address: string) => void Bluetooth.disconnectFromDevice(address).catch(() => {});

/** It was switched off, or is out of reach. A link that is left open would pass for one that works. */
function lose(lost: PrinterDevice) {
  if (device !== lost) return;
  close(lost.address);
  device = undefined;
}

/** The phone refuses a second search, too. */
let search: ReturnType<typeof find> | undefined;

async function find(devices: () => Promise<PrinterDevice[]>) {
  try {
    const found = await devices();
    return success(found.map(({ name, address }) => ({ name, address })));
  } catch {
    return failure('未找到打印机，请确认蓝牙已开启');
  }
}

/** An interrupted search never answers. One that is cancelled gives what it has found. */
function discover() {
  const late = setTimeout(() => void Bluetooth.cancelDiscovery().catch(() => {}), 20_000);
  return failAfter(22_000, Bluetooth.startDiscovery()).finally(() => clearTimeout(late));
}

/** The label printer over the serial port of Bluetooth. */
export const EscPrinterModule: PrinterBridge = {
  get device() {
    return device;
  },
  checkPermission: async () => isIOS || !(await checkAndroidPermissions(permissions)),
  requestPermission: () =>
    void checkAndroidRequestPermissions(permissions).then(
      (answer) => answer === 1 && tell('请在系统设置中允许使用附近的设备'),
    ),
  paired: () => find(() => Bluetooth.getBondedDevices()),
  async nearby() {
    if (isIOS) return success([]);
    if ((await checkAndroidRequestPermissions(forSearch)) !== 2)
      return failure('搜索打印机需要您的授权，请在系统设置中允许');
    if (needsPlace && !(await hasServicesEnabledAsync()))
      return failure('搜索打印机需要先打开手机的定位服务');
    search ??= find(discover).finally(() => (search = undefined));
    return search;
  },
  async connect(name, address) {
    // The link to the same printer stays as it is: a job may be under way.
    if (device && device.address !== address) EscPrinterModule.disconnect();
    wanted = address;
    // While it searches, a link takes its time.
    if (search) void Bluetooth.cancelDiscovery().catch(() => {});
    const isOpen = await open(address);
    if (wanted !== address) {
      if (isOpen) close(address);
      return failure('');
    }
    device = isOpen ? { name, address } : undefined;
    return device ? success(device) : failure('打印机连接失败！');
  },
  disconnect() {
    if (device) close(device.address);
    wanted = device = undefined;
  },
  async GetStatus(wait) {
    const asked = device;
    if (!asked) return -1;
    const isConnected = failAfter(wait, Bluetooth.isDeviceConnected(asked.address));
    if (await isConnected.catch(() => false)) return 0;
    lose(asked);
    return -1;
  },
  async print(page) {
    const printer = device;
    if (!printer) return failure('打印机连接已断开！');
    return Bluetooth.writeToDevice(printer.address, asGbk(page), 'latin1').then(
      () => success(null),
      () => {
        lose(printer);
        return failure('数据未能送达打印机，请检查连接后重试');
      },
    );
  },
};
