import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import { clearuserInfo } from '@/base/net/session';
import { getAsyncStorage, getRecord, setRecord, setStorage } from '@/base/storage/store';
import { AppColor } from '@/base/theme';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith, requests } from '../../../tests/backend';
import { App } from '../App';
import { checkIsNewYear } from './festive';

jest.mock('@/base/constStr', () => ({ ...jest.requireActual('@/base/constStr'), newYearVersion: '2027' }));

test('a first start without the service ends in a retry, which opens the tabs', async () => {
  await setStorage('agreed', '1');
  backend.faults.answer('maincfg', refuse('服务器繁忙'));
  render(<App />);
  await see('服务器繁忙');
  await see('数据获取失败');
  await tap('点击刷新');
  await see('首页');
});

test('a later start without the service runs on the stored configuration', async () => {
  await setStorage('agreed', '1');
  await setRecord('maincfg', { noreadcnt: 2 });
  backend.faults.answer('maincfg', new Response('', { status: 503 }));
  render(<App />);
  await see('服务器繁忙，请稍后再试');
  await see('首页');
  // What was unread then says nothing of now.
  expect(screen.queryAllByTestId('unread')).toEqual([]);
});

test('a later start waits for nobody, and a new configuration leaves the open tab alone', async () => {
  // It comes from an earlier version and has no addresses.
  await setRecord('maincfg', { usertype: 'x' });
  await setRecord('maindata_vkq_u1', { function: [{ label: 'cpdq', name: '存下的模块' }] });
  const releaseHome = backend.faults.hold('Home/index');
  const release = backend.faults.hold('maincfg');
  await startApp({ as: 'u1' });
  await see('存下的模块');
  releaseHome();
  await see('订单管理');
  await tap('资讯');
  release();
  await waitFor(() => expect(screen.queryAllByTestId('unread')).not.toEqual([]));
  expect(screen.getByRole('tab', { name: /资讯/, selected: true })).toBeTruthy();
  await tap('我的');
  await waitFor(() => expect(callsTo('my/functions')).toHaveLength(1));
});

test('a late configuration brings the addresses of the messages, and no old count of them', async () => {
  await setRecord('maincfg', {});
  const release = backend.faults.hold('maincfg');
  await startApp({ as: 'u1' });
  await tap('消息');
  await see('点击刷新');
  await act(async () => emitEvent('installDailyNum', 0));
  release();
  await waitFor(async () => expect(await getRecord('maincfg')).toHaveProperty('qvzk_message_urls'));
  expect(screen.queryAllByTestId('unread')).toEqual([]);
  await tap('点击刷新');
  await see('含税业务');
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
  await setRecord('maincfg', {});
  backend.faults.answer('maincfg', replyWith({ isNewYear: 2027, noreadcnt: 5 }));
  await startApp();
  await waitFor(() => expect(AppColor).toBe('#FF7979'));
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

test('before the user has agreed nothing is sent; whoever refuses leaves', async () => {
  const leave = jest.spyOn(window.history, 'go').mockImplementation();
  render(<App />);
  await see('《隐私政策》');
  await tap('不同意');
  expect(leave).toHaveBeenCalled();
  expect(requests).toEqual([]);
  await tap('同意');
  await see('首页');
  cleanup();
  render(<App />);
  await see('首页');
  expect(screen.queryByText('《隐私政策》')).toBeNull();
  leave.mockRestore();
});

test('a login that has ended is told once and ends whole, also where a quiet request noticed it', async () => {
  await startApp({ as: 'u1' });
  await see('订单管理');
  backend.faults.answer('/', refuse('登录已过期', -2));
  await act(async () => emitEvent('unreadNumChange'));
  await see('登录失效,请重新登录');
  expect(await getAsyncStorage('uid')).toBeNull();
});

test('a login in another tab of the browser closes what an earlier user has left open in this one', async () => {
  await startApp({ as: 'u1', at: 'fankui' });
  const logInElsewhere = (uid: string) =>
    act(async () => {
      await setStorage('uid', uid);
      await setStorage('token', `${uid}.17`);
      window.dispatchEvent(new StorageEvent('storage', { key: 'token', newValue: `${uid}.17` }));
    });
  await logInElsewhere('u1');
  expect(nav.current()).toBe('fankui');
  await logInElsewhere('u2');
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
});

test('modules stay shut while nobody knows whether a face is asked for', async () => {
  backend.faults.answer('isNeedCompareFace', refuse('服务器繁忙'));
  await startApp({ as: 'u2' });
  await see(/获取人脸比对信息失败/);
  backend.faults.answer('isNeedCompareFace', refuse('服务器繁忙'));
  await tap('订单管理');
  await waitFor(() => expect(callsTo('isNeedCompareFace')).toHaveLength(2));
  expect(nav.current()).toBe('tabmain');
  await tap('订单管理');
  await waitFor(() => expect(nav.current()).toBe('orderList'));
});

test('a late answer about the face disturbs neither a guest nor who went elsewhere', async () => {
  const settle = () => act(() => new Promise((done) => setTimeout(done, 100)));
  let release = backend.faults.hold('isNeedCompareFace');
  await startApp({ as: 'u3' });
  await see('订单管理');
  await act(async () => void clearuserInfo());
  await seeNot('订单管理');
  release();
  await settle();
  expect(screen.queryByText('立即拍照')).toBeNull();
  cleanup();

  backend.faults.answer('isNeedCompareFace', refuse('服务器繁忙'));
  await startApp({ as: 'u2' });
  await see(/获取人脸比对信息失败/);
  release = backend.faults.hold('isNeedCompareFace');
  await tap('订单管理');
  await tap('我的');
  release();
  await settle();
  expect(nav.current()).toBe('tabmain');
});
