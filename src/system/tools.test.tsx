/*
 * Drives three tool screens from the outside: the file browser, the network diagnosis and the DNS
 * switch. Each test starts the app at its screen, taps by visible text and checks the calls that
 * reach `PluginList`, which are replaced by spies where the phone would act.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { PluginList } from '@/base/native/PluginList';
import { see, seeNot, startApp, tap, tapLabel } from '../../tests/app';

// Without this a spy's replaced answer and its counted calls would carry over into the next test.
afterEach(() => jest.restoreAllMocks());

test('the file browser walks through the folders and opens files', async () => {
  const folder = getDownloadPath();
  await disk.write(`${folder}工作流/三月/价格表.xlsx`, 'x');
  await disk.write(`${folder}说明.txt`, 'x');
  const openFile = jest.spyOn(PluginList, 'openFile').mockReturnValue();
  await startApp({ at: 'FileBrowse' });
  await see('说明.txt');
  await tap('工作流');
  await tap('三月');
  await tap('价格表.xlsx');
  expect(openFile).toHaveBeenCalledWith(`${folder}工作流/三月/价格表.xlsx`);
  // From inside `三月`, the name of the parent leads back up: the file is gone and `三月` is listed
  // again.
  await tap('工作流');
  await seeNot('价格表.xlsx');
  await see('三月');
  await tap('全部文件');
  await see('说明.txt');
});

test('one diagnosis runs at a time; the phone corrects the address', async () => {
  let finish = () => {};
  // Keeps `done` instead of calling it, so the diagnosis goes on until the test runs `finish`.
  const trace = jest.spyOn(PluginList, 'NetTrace').mockImplementation((_, done) => {
    finish = () => done('');
  });
  const end = jest.spyOn(PluginList, 'finishNetTrace');
  await startApp({ at: 'NetTrace' });
  await tap('开始诊断');
  await tap('开始诊断');
  // Two taps, one call: the second came while the first diagnosis was still running.
  expect(trace.mock.calls).toEqual([['localhost', expect.anything()]]);
  const address = screen.getByPlaceholderText<HTMLInputElement>('请输入需要诊断的网址');
  expect(address.readOnly).toBe(true);

  act(() => emitEvent('NetTraceUpdate', { url: '10.0.0.1', log: '第1次：3 毫秒' }));
  await see('第1次：3 毫秒');
  expect(address.value).toBe('10.0.0.1');
  act(finish);
  await act(async () => void fireEvent.change(address, { target: { value: '' } }));
  await tap('开始诊断');
  await see('请输入需要诊断的网址');
  // Still 1: the empty address was told of and started nothing.
  expect(trace).toHaveBeenCalledTimes(1);
  await tap('网络诊断');
  await tapLabel('返回');
  await waitFor(() => expect(end).toHaveBeenCalled());
});

test('the DNS switch is kept, and the app starts anew with it', async () => {
  const restart = jest.spyOn(PluginList, 'reStartApp').mockReturnValue();
  await startApp({ at: 'HttpDnsSetting', params: { pagetype: 'dns' } });
  await tap('关闭DNS');
  await tap('取消');
  // `getByRole` throws when nothing matches, so this line is itself the check that cancelling left
  // the switch off.
  screen.getByRole('switch', { checked: false });
  await tap('关闭DNS');
  await tap('确定');
  await waitFor(() => expect(restart).toHaveBeenCalled());
  expect(await new Promise((done) => PluginList.getLocalStorage('closeHttpDns', done))).toBe('1');
});
