import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { NativeModules, PermissionsAndroid } from 'react-native';
import { App } from '@/app/App';
import { modules } from '@/app/modules';
// Compiled before the clock of the test runs.
import '@/app/screens';
import { nav, navigationRef } from '@/base/nav/nav';
import { registerModules } from '@/base/nav/registry';
import { setRecord } from '@/base/storage/store';
import { enter } from '../systems';

registerModules(modules);

test('the first tap asks for permission to use Bluetooth, the second connects the printer', async () => {
  const phone = Object.assign(NativeModules.RNBluetoothClassic, {
    connectToDevice: jest.fn(async () => ({})),
    disconnectFromDevice: async () => true,
  });
  let isAllowed = false;
  jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async () => isAllowed);
  const request = jest.spyOn(PermissionsAndroid, 'request').mockImplementation(async () => {
    isAllowed = true;
    return 'granted';
  });
  await setRecord('PrinterCurrentDevice', { name: '', address: '00:11:22' });
  const urls = await enter('order', '/shipping', 'u1');
  await render(<App />);
  await fireEvent.press(await screen.findByText('同意'));
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  await act(async () => nav.openModule('LabelPrintPage', { urls, invoiceNum: 'FH2027010102' }));

  await screen.findByText('打印机: 00:11:22');
  request.mockClear();
  await fireEvent.press(await screen.findByText('未连接,点击连接'));
  await waitFor(() => expect(request).toHaveBeenCalledWith('android.permission.BLUETOOTH_CONNECT'));
  expect(phone.connectToDevice).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('未连接,点击连接'));
  await screen.findByText('已连接');
});
