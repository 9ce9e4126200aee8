import { DeviceEventEmitter, NativeModules, PermissionsAndroid } from 'react-native';
import { onEvent } from '@/base/events';
import { PluginList } from '@/base/native/PluginList';
import { EscPrinterModule } from '@/base/native/printer';

/** Printers that answer when the test lets them. */
const links = new Map<string, (isOpen: boolean) => void>();
const phone = Object.assign(NativeModules.RNBluetoothClassic, {
  connectToDevice: jest.fn(
    (address: string) =>
      new Promise((done, fail) => links.set(address, (isOpen) => (isOpen ? done({ address }) : fail('off')))),
  ),
  disconnectFromDevice: jest.fn(async () => true),
  isDeviceConnected: jest.fn(async () => true),
  writeToDevice: jest.fn(async (_address: string, _data: string) => true),
});

test('of two printers the one that was asked for last gets the link, and the pages in its own letters', async () => {
  const first = EscPrinterModule.connect('A', '1');
  const again = EscPrinterModule.connect('A', '1');
  const second = EscPrinterModule.connect('B', '2');
  expect(phone.connectToDevice).toHaveBeenCalledTimes(2);
  links.get('2')!(true);
  expect(await second).toMatchObject({ ok: true });
  links.get('1')!(true);
  expect([(await first).ok, (await again).ok]).toEqual([false, false]);
  expect(EscPrinterModule.device).toEqual({ name: 'B', address: '2' });
  expect(phone.disconnectFromDevice).toHaveBeenCalledWith('1');

  expect(await EscPrinterModule.print('T 主联😀\r\n')).toMatchObject({ ok: true });
  const [address, data] = phone.writeToDevice.mock.calls[0]!;
  expect([address, Buffer.from(data, 'base64').toString('hex')]).toEqual(['2', '5420d6f7c1aa3f0d0a']);
});

test('a job goes on while its printer is asked for once more', async () => {
  const again = EscPrinterModule.connect('B', '2');
  expect(await EscPrinterModule.print('PRINT')).toMatchObject({ ok: true });
  links.get('2')!(true);
  expect(await again).toMatchObject({ ok: true });
});

test('a printer that is gone is no longer there, and a link that comes up too late is closed', async () => {
  const reconnect = async () => {
    const connected = EscPrinterModule.connect('B', '2');
    links.get('2')!(true);
    await connected;
  };
  const never = new Promise<boolean>(() => {});
  for (const answer of [Promise.resolve(false), never]) {
    await reconnect();
    phone.isDeviceConnected.mockReturnValueOnce(answer);
    expect(await EscPrinterModule.GetStatus(50)).toBe(-1);
    expect(EscPrinterModule.device).toBeUndefined();
  }
  await reconnect();
  phone.writeToDevice.mockRejectedValueOnce(new Error('Broken pipe'));
  expect(await EscPrinterModule.print('PRINT')).toMatchObject({ ok: false, text: /检查连接/ });
  expect(EscPrinterModule.device).toBeUndefined();

  const late = EscPrinterModule.connect('C', '3');
  EscPrinterModule.disconnect();
  links.get('3')!(true);
  expect((await late).ok).toBe(false);
  expect(phone.disconnectFromDevice).toHaveBeenLastCalledWith('3');
  expect(await EscPrinterModule.print('PRINT')).toMatchObject({ ok: false });
});

test('the app hears of every change of Bluetooth', async () => {
  const heard: boolean[] = [];
  onEvent('BlueToothOn', (isOn) => heard.push(isOn));
  await new Promise<boolean>((done) => PluginList.getBlueToothStatus(done));
  for (const enabled of [false, false, true]) {
    DeviceEventEmitter.emit(enabled ? 'BLUETOOTH_ENABLED' : 'BLUETOOTH_DISABLED', { enabled });
  }
  expect(heard).toEqual([true, false, true]);
});

test('a search that was interrupted ends with what it has found, and keeps no later one waiting', async () => {
  let end: (found: object[]) => void = () => {};
  Object.assign(phone, {
    startDiscovery: jest.fn(() => new Promise((done) => (end = done))),
    cancelDiscovery: jest.fn(async () => end([{ name: 'A', address: '1' }])),
  });
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(true);
  jest.useFakeTimers();
  const search = EscPrinterModule.nearby();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await search).toMatchObject({ ok: true, data: [{ name: 'A', address: '1' }] });

  // The phone was locked meanwhile, and the package has forgotten whom to answer.
  phone.cancelDiscovery.mockImplementation(async () => {});
  const lost = EscPrinterModule.nearby();
  await jest.advanceTimersByTimeAsync(22_000);
  expect((await lost).ok).toBe(false);
  void EscPrinterModule.nearby();
  await jest.advanceTimersByTimeAsync(0);
  expect(phone.startDiscovery).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
