import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { emitEvent, onEvent } from '@/base/events';
import { PluginList } from '@/base/native/PluginList';
import { nav } from '@/base/nav/nav';
import { clearuserInfo } from '@/base/net/session';
import { getRecord, ownKey, setRecord, setStorage } from '@/base/storage/store';
import { visitsOf } from '../../backend/customer/visits';
import { refuse } from '../../backend/service';
import { pressBack, see, seeNot, startApp, tap } from '../../tests/app';
import { backend, callsTo, replyWith } from '../../tests/backend';
import { startSession } from '@/account/login/session';
import { homeAddress } from './homeAddress';
import { ScrollMessages } from './strips/ScrollMessages';

const asked = (part: string) => callsTo(part).map(({ url }) => url);

test('the home follows the login', async () => {
  await startApp();
  await see('产品大全');
  await see(/瑞安 甲级防盗门/);
  expect(screen.queryByText('订单管理')).toBeNull();

  const dealer = backend.world.people.find(({ role }) => role === 'dealer')!;
  const token = backend.world.login(dealer);
  await setStorage('token', token);
  await setStorage('phone', dealer.phone);
  await act(async () => emitEvent('refreshHomeLogin'));
  await see('订单管理');
  await see(/春季订货会/);
  await see(/周敏的拜访待评价/);
  await see(/^待审批 \d+$/);
  await waitFor(() =>
    expect(asked(`/recommend/appver/v2/token/${token}/page/1/pagesize/10`)).toHaveLength(1),
  );

  await act(async () => void clearuserInfo());
  await seeNot('订单管理');
  await seeNot(/周敏的拜访待评价/);
  await seeNot(/^待审批 \d+$/);
});

test('a message is gone once the user has done what it asks for', async () => {
  await startApp({ as: 'u2' });
  await see(/周敏的拜访待评价/);
  await tap('拜访记录');
  await see('确认提交');
  visitsOf(backend.world).all()[0]!.finished = '已完成';
  await pressBack();
  await seeNot(/周敏的拜访待评价/);
  await see(/刘芳的拜访待评价/);
});

test('what waits for one user is not shown to the next, however long his own takes', async () => {
  await startApp({ as: 'u1' });
  await see('99+');
  await see(/^待审批 \d+$/);
  const releases = ['needToDoCount', 'Home/unread'].map((part) => backend.faults.hold(part));
  const dealer = backend.world.people.find(({ uid }) => uid === 'u2')!;
  await setStorage('token', backend.world.login(dealer));
  await act(async () => emitEvent('refreshHomeLogin'));
  await seeNot('99+');
  await seeNot(/^待审批 \d+$/);
  for (const release of releases) release();
  await see(/^待审批 \d+$/);
});

test('what waits in two processes of the same title is told apart by their modules', async () => {
  await startApp({ as: 'u1' });
  await tap(/^待审批 \d+$/);
  await see('折价报废申请（发货管理）');
  await see('折价报废申请（仓储管理）');
});

test('counts stand at their modules and on the icon of the app', async () => {
  const badge = jest.spyOn(PluginList, 'applyCount');
  const told = jest.fn();
  const stop = onEvent('workFlowTodoNumRefresh', told);
  await startApp({ as: 'u1' });
  await see('99+');
  const reminder = (await see(/^待审批 \d+$/)).textContent!;
  const total = Number(reminder.split(' ')[1]);
  expect(total).toBeGreaterThan(5);
  await waitFor(() => expect(badge).toHaveBeenLastCalledWith(total));
  expect(told).toHaveBeenLastCalledWith(expect.arrayContaining([{ templateId: 33, count: 5 }]));
  stop();

  await tap(reminder);
  await tap('报关申请');
  await see('待我审核');
});

test('a home without counts, notices and messages is still a home', async () => {
  for (const part of [
    'unread',
    'notices',
    'messages',
    'unhandled',
    'leaflets',
    'recommend',
    'needToDoCount',
  ]) {
    backend.faults.answer(part, replyWith(null));
  }
  await startApp({ as: 'u1' });
  await waitFor(() => expect(callsTo('needToDoCount')).toHaveLength(1));
  await see('订单管理');
  await seeNot('页面错误');
});

test('without the service the home shows what it knew, or offers to try again', async () => {
  backend.faults.answer('Home/index', refuse('服务器繁忙'));
  await startApp();
  await see('服务器繁忙');
  await see('暂无数据...');
  await tap('点击刷新');
  await see('产品大全');

  await setRecord(await ownKey('maindata_vkq'), { function: [{ label: 'cpdq', name: '存下的模块' }] });
  backend.faults.answer('Home/index', refuse('服务器繁忙'));
  await act(async () => emitEvent('refreshHomeLogin'));
  await see('存下的模块');
});

test('without the service nobody gets the home of another user', async () => {
  await startApp({ as: 'u1' });
  await see('订单管理');
  const dealer = backend.world.people.find(({ uid }) => uid === 'u2')!;
  await setStorage('token', backend.world.login(dealer));
  await setStorage('uid', dealer.uid);
  backend.faults.answer('/Home/index', refuse('服务器繁忙'));
  await act(async () => emitEvent('refreshHomeLogin'));
  await see('暂无数据...');
  await tap('点击刷新');
  await see('订单管理');
});

test('a saved order shows on the home', async () => {
  await startApp({ as: 'u2' });
  await see('订单管理');
  await setRecord(await ownKey('OrderMenus'), { vkq: ['kuaidi', 'ddfw'] });
  await act(async () => nav.open('OrderDisplayMenu', { pageLabel: 'vkq' }));
  await see(/长按模块并拖动/);
  await waitFor(() => expect(screen.getAllByText('物流查询')).toHaveLength(2));
  await tap('保存');
  await see('保存成功');
  expect((await getRecord(await ownKey('OrderMenus')))!.vkq!.slice(0, 2)).toEqual(['kuaidi', 'ddfw']);
  await waitFor(() => {
    const [first, second] = screen.getAllByText(/^(物流查询|订单管理)$/);
    expect([first!.textContent, second!.textContent]).toEqual(['物流查询', '订单管理']);
  });
});

test.each([
  ['a/appver/v5', 'vkq', 'a/appver/v8/version/qvzk2.0'],
  ['a', 'vkq', 'a/appver/v8/version/qvzk2.0'],
  ['a/appver/v5', 'other', 'a/appver/v5'],
])('home data of %s for the tab %s', (url, tab, address) => {
  expect(homeAddress(url, tab)).toBe(address);
});

test.each([
  [
    { type: 'projectCooperation', state: 7 },
    '【标题-正在招标】',
    'projectYwDetail',
    { id: 5, urls: { a: '1' } },
  ],
  [{ type: 'projectCooperation', state: '4' }, '【标题-竞标成功】', 'projectYwDetail', { id: 5 }],
  [{ type: 'projectCooperation', state: 1, title: null }, '【正在招标】', 'projectYwDetail', { id: 5 }],
  [{ type: 'projectCooperation' }, '【标题】', 'projectYwDetail', { id: 5 }],
  [{ type: 'visit', state: 1 }, '【标题】', 'visitDetail', { recordId: 5, urls: {} }],
  [{ type: 'specialAccount' }, '【标题】', 'accountDetail', { id: 5, type: 'special', urls: undefined }],
])('the business message %p', async (message, title, name, param) => {
  await setStorage('token', 'any');
  const opened = jest.spyOn(nav, 'openModule').mockImplementation();
  const messages = {
    list: [{ title: '标题', otherid: 5, ...message }],
    urls: { projectCooperation: { a: '1' } },
    unread: 0,
  };
  render(<ScrollMessages messages={messages} outside />);
  fireEvent.click(screen.getByText(title));
  await waitFor(() =>
    expect(opened).toHaveBeenCalledWith(name, expect.objectContaining({ fromOther: true, ...param })),
  );
  opened.mockRestore();
});

test('while a home takes its time, its user sees what the phone keeps of it, and nothing of the last user', async () => {
  await startApp({ as: 'u1' });
  await see('订单管理');
  backend.faults.hold('Home/index');
  const dealer = backend.world.people.find(({ uid }) => uid === 'u2')!;
  const { uid, usertype, phone } = dealer;
  await act(() => startSession({ token: backend.world.login(dealer), uid, usertype }, phone));
  await seeNot('订单管理');
  await setRecord('maindata_vkq_', { function: [{ label: 'cpdq', name: '访客的模块' }] });
  const release = backend.faults.hold('Home/index');
  await act(async () => void clearuserInfo());
  await see('访客的模块');
  release();
  await see('产品大全');
});

test('a kept home that cannot be drawn keeps nobody out', async () => {
  const failed = jest.spyOn(console, 'error').mockImplementation();
  await setRecord('maindata_vkq_u1', { function: [null as never, { label: 'cpdq', name: '存下的模块' }] });
  backend.faults.hold('Home/index');
  await startApp({ as: 'u1' });
  await tap('点击刷新');
  await see('订单管理');
  failed.mockRestore();
});
