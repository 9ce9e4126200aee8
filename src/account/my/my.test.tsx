import { act, cleanup, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { clearuserInfo } from '@/base/net/session';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, replyWith } from '../../../tests/backend';
import { startSession } from '../login/session';
import { openMyEntry } from './openMyEntry';

const centre = '/my/functions';

const openTab = async (as?: string) => {
  await startApp({ as });
  await tap('我的');
  await see('切换用户');
};

/** From the name of the user on. */
const entries = (name: string) => {
  const texts = screen.getAllByText(/^[\u4e00-\u9fff]{3,5}$/).map(({ textContent }) => textContent);
  return texts.slice(texts.indexOf(name));
};

const logIn = (uid: string) => {
  const person = backend.world.people.find((one) => one.uid === uid)!;
  const { usertype, phone } = person;
  return act(() => startSession({ token: backend.world.login(person), uid, usertype }, phone));
};

afterEach(() => jest.restoreAllMocks());

test('server entries show in the order of the app, and starts without network change nothing', async () => {
  await openTab('u2');
  const shown = [
    ...['陈国强', '我的收藏', '收货地址', '余额明细', '微信绑定', '切换用户', '授权登录码', '安全设置'],
    ...['反馈意见', '关于软件', '子账号', '服务协议', '隐私政策', '网络诊断'],
  ];
  expect(entries('陈国强')).toEqual(shown);
  for (let start = 0; start < 2; start += 1) {
    cleanup();
    backend.faults.answer(centre, refuse('服务器繁忙'));
    await openTab();
    expect(entries('陈国强')).toEqual(shown);
  }
});

test('a failed load shows nothing of an earlier user', async () => {
  await openTab('u2');
  await see('陈国强');
  const release = backend.faults.hold(centre);
  await act(() => clearuserInfo());
  await see('登录注册');
  expect(screen.queryByText('陈国强')).toBeNull();
  release(refuse('服务器繁忙'));
  // All that the app knows by itself.
  await see('母账号');

  backend.faults.answer(centre, refuse('服务器繁忙'));
  await logIn('u1');
  await seeNot('登录注册');
  expect(screen.queryByText('陈国强')).toBeNull();
});

test('what failed to load is there when the user comes back to the tab', async () => {
  backend.faults.answer(centre, refuse('服务器繁忙'));
  await openTab('u2');
  expect(screen.queryByText('陈国强')).toBeNull();
  await tap('首页');
  await tap('我的');
  await see('陈国强');
});

test('a user without a profile is logged out, but not one who has logged in since', async () => {
  const noProfile = () => replyWith({ userinfo: { nickname: '旧用户' }, items: [] });
  await startApp({ as: 'u2' });
  const release = backend.faults.hold(centre);
  await tap('我的');
  await logIn('u1');
  release(noProfile());
  await see('周敏');
  expect(await getAsyncStorage('token')).toMatch(/^u1/);

  backend.faults.answer(centre, noProfile());
  await logIn('u2');
  await see('登录注册');
  expect(await getAsyncStorage('token')).toBeNull();
});

test.each([
  ['info', '保 存'],
  ['parentAccount', 'url请求地址错误'],
  ['childAccount', 'url请求地址错误'],
] as const)('%s opens without the addresses that come from the server', async (at, text) => {
  await startApp({ as: 'u2', at, params: {} });
  await see(text);
});

describe('an entry opens', () => {
  const entry = (label: string, more = {}) => ({ label, name: '名称', icon: 'apps' as const, ...more });
  const addresses = { searchUrl: 's', proUrl: 'p' };
  const common = { from: 'userindex', orderstat: 0, searchUrl: '', proUrl: '', myUrl: '', pageTitle: '名称' };

  test.each([
    ['balance', { url: addresses }, 'NewBalanceDetail', { ...common, ...addresses, url: addresses }],
    [
      'receiptAddr',
      { url: 'old', newurl: 'new', orderstate: 3 },
      'receiptAddr',
      { ...common, url: 'new', orderstat: 3 },
    ],
    ['balance', { url: null }, 'NewBalanceDetail', { ...common, url: null }],
    ['tos', {}, 'commonWebPage', expect.objectContaining({ pageTitle: '隐私权政策', showNav: true })],
  ])('%s', async (label, more, route, params) => {
    await setStorage('token', 'u1.1');
    const push = jest.spyOn(nav, 'openModule').mockReturnValue();
    openMyEntry(entry(label, more));
    await waitFor(() => expect(push).toHaveBeenCalledWith(route, params));
  });

  test('for guests only what needs no login', async () => {
    const push = jest.spyOn(nav, 'openModule').mockReturnValue();
    for (const label of ['aboutus', 'userAgreement', 'fankui']) openMyEntry(entry(label));
    await waitFor(() =>
      expect(push.mock.calls.map(([route]) => route)).toEqual(['aboutus', 'commonWebPage', 'login']),
    );
  });
});
