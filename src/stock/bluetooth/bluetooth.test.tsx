import { act, fireEvent, screen } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { PluginList } from '@/base/native/PluginList';
import { getAsyncStorage } from '@/base/storage/store';
import { nav } from '@/base/nav/nav';
import { Screen } from '@/ui/screen/Screen';
import { addScreens, startApp, tapLabel, type } from '../../../tests/app';
import { BluetoothTip, hideTip } from './BluetoothTip';
import { ScanInputBar } from './ScanInputBar';

test('Bluetooth is offered to be switched off until the user has said no, and where he wants to be asked', async () => {
  const change = jest.spyOn(PluginList, 'BlueToothChange').mockImplementation();
  const ask = jest.fn(async () => false);
  const tip = new BluetoothTip(ask);
  await act(async () => {});
  await tip.closeBlueTooth();
  expect(ask).not.toHaveBeenCalled();
  emitEvent('BlueToothOn', true);
  await tip.closeBlueTooth();
  await tip.closeBlueTooth();
  expect(ask).toHaveBeenCalledTimes(1);
  tip.cancelCloseBlue = false;
  ask.mockResolvedValueOnce(true);
  await tip.closeBlueTooth();
  expect(change.mock.calls).toEqual([[false]]);

  await hideTip(true);
  const silent = new BluetoothTip(ask);
  await act(async () => {});
  emitEvent('BlueToothOn', true);
  await silent.closeBlueTooth();
  expect(ask).toHaveBeenCalledTimes(2);
});

test('the question can be switched off among the preferences', async () => {
  await startApp({ as: 'u1', at: 'invoicingSetting' });
  const [toggle] = await screen.findAllByLabelText('蓝牙关闭提示');
  expect(toggle!.getAttribute('aria-checked')).toBe('true');
  await tapLabel('蓝牙关闭提示');
  expect(toggle!.getAttribute('aria-checked')).toBe('false');
  expect(await getAsyncStorage('isHideBlueToothTip')).toBe('1');
});

test('a scanned number stays in its line until the next one replaces it', async () => {
  const submitted: string[] = [];
  class Plan extends Screen {
    protected override renderContent() {
      return (
        <ScanInputBar placeholder="计划单" defaultValue="P1" onSubmit={(code) => submitted.push(code)} />
      );
    }
  }
  addScreens({ plan: Plan });
  await startApp();
  await act(async () => nav.openModule('plan', {}));
  const line = await screen.findByPlaceholderText<HTMLTextAreaElement>('计划单');
  expect(line.value).toBe('P1');
  await type('计划单', 'P1P2\n\nP3 \n');
  expect(submitted).toEqual(['P2', 'P3 ']);
  expect(line.value).toBe('P3 ');
  await act(async () => void fireEvent.click(screen.getAllByLabelText('查询').at(-1)!));
  expect(submitted).toEqual(['P2', 'P3 ', 'P3 ']);
});
