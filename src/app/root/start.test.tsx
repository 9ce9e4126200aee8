import { act, fireEvent, render, screen } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { setRecord } from '@/base/storage/store';
import { AppColor } from '@/base/theme';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap } from '../../../tests/app';
import { backend } from '../../../tests/backend';
import { App } from '../App';
import { checkIsNewYear } from './festive';

jest.mock('@/base/constStr', () => ({ ...jest.requireActual('@/base/constStr'), newYearVersion: '2027' }));

test('a first start without the service ends in a retry, which opens the tabs', async () => {
  backend.faults.answer('maincfg', refuse('服务器繁忙'));
  render(<App />);
  await see('服务器繁忙');
  await see('数据获取失败');
  await tap('点击刷新');
  await see('首页');
});

test('a later start without the service runs on the stored configuration', async () => {
  await setRecord('maincfg', { noreadcnt: 2 });
  backend.faults.answer('maincfg', new Response('', { status: 503 }));
  render(<App />);
  await see('服务器繁忙，请稍后再试');
  await see('首页');
  expect(screen.queryAllByTestId('unread')).not.toEqual([]);
});

test.each([
  ['2027', true],
  [2027, true],
  ['2026', false],
  ['', false],
  [undefined, false],
])('isNewYear %p: festive %p', (isNewYear, festive) => {
  expect(checkIsNewYear({ isNewYear })).toBe(festive);
});

test('the festive configuration turns the theme on, without the red dot', async () => {
  backend.faults.answer('maincfg', Response.json({ resultcode: 0, data: { isNewYear: 2027, noreadcnt: 5 } }));
  await startApp();
  expect(AppColor).toBe('#FF7979');
  expect(screen.queryByTestId('unread')).toBeNull();
});

test('a new unread count shows at once and leaves the open tab alone', async () => {
  await startApp({ as: 'u1' });
  await tap('我的');
  expect(screen.queryAllByTestId('unread')).not.toEqual([]);
  await act(async () => emitEvent('installDailyNum', 0));
  expect(screen.queryByTestId('unread')).toBeNull();
  expect(screen.getByRole('tab', { name: /我的/, selected: true })).toBeTruthy();
});

test('the second back press within two seconds leaves the app', async () => {
  await startApp();
  const leave = jest.spyOn(window.history, 'go').mockImplementation();
  const now = jest.spyOn(Date, 'now');
  const pressAt = async (time: number) => {
    now.mockReturnValue(time);
    await act(async () => void fireEvent.keyDown(window, { key: 'Escape' }));
  };
  await pressAt(10_000_000);
  await see('再按一次退出应用');
  await pressAt(10_002_500);
  expect(leave).not.toHaveBeenCalled();
  await pressAt(10_004_000);
  expect(leave).toHaveBeenCalledTimes(1);
  now.mockRestore();
  await seeNot('数据获取失败');
});
