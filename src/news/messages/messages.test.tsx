import { act, screen, waitFor } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import { clearuserInfo } from '@/base/net/session';
import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { goOtherPage } from './goOtherPage';

const open = async (as?: string) => {
  await startApp({ as, overHome: false });
  await tap('消息');
};
const refresh = () => act(async () => emitEvent('refreshMsgList'));
const dot = () => screen.queryByTestId('unread');

test('the last unread message stays open, and the dot goes', async () => {
  await open('u2');
  await see('新通知');
  expect(dot()).not.toBeNull();
  await tap('新通知');
  await see('通知详情');
  await see('产品检测报告.pdf');
  await waitFor(() => expect(dot()).toBeNull());
  expect(nav.current()).toBe('noticedetail');
  await pressBack();
  await tap('新通知');
  await see('通知详情');
  expect(callsTo('/messages/detail')).toHaveLength(1);
});

test('badge and dot follow every number that comes, and no failure', async () => {
  await open('u1');
  await see('3');
  backend.faults.answer('/messages/list', refuse('服务器繁忙'));
  await refresh();
  await see('服务器繁忙');
  await see('3');
  expect(dot()).not.toBeNull();

  const answer = (data: object) => {
    backend.faults.answer('/messages/list', replyWith(data));
    return refresh();
  };
  // All was read on another phone.
  await answer({ data: [], count: 0, count_noread: 0 });
  await waitFor(() => expect(dot()).toBeNull());
  await answer({ data: [], count: 0, count_noread: '12' });
  await see('12');
  expect(dot()).not.toBeNull();
  await answer({ data: [{ id: 1, title: '没有数字' }], count: 1 });
  await see('没有数字');
  await see('12');
});

test('a message that can not be marked opens all the same', async () => {
  await open('u2');
  backend.faults.answer('/messages/detail', refuse('系统繁忙'));
  await tap('新通知');
  await see('系统繁忙');
  await see('通知详情');
  expect(dot()).not.toBeNull();
});

test('nobody waits until a message is marked', async () => {
  await open('u1');
  const release = backend.faults.hold('/messages/detail');
  await tap('新通知');
  await see('通知详情');
  await pressBack();
  await tap('含税业务');
  await waitFor(() => expect(nav.current()).toBe('taxBusiness'));
  await act(async () => release());
});

test('all are marked read, once', async () => {
  await open('u1');
  await see('3');
  await tap('清除未读');
  await seeNot('3');
  expect(screen.queryByLabelText('未读')).toBeNull();
  await tap('清除未读');
  expect(callsTo('/messages/detail')).toHaveLength(1);
});

test('a guest has nothing unread, and the next user his own messages', async () => {
  await open('u1');
  await see('含税业务');
  await act(async () => void clearuserInfo());
  await see('需要登录！');
  expect(screen.queryByText('含税业务')).toBeNull();
  expect(dot()).toBeNull();

  const dealer = backend.world.people.find(({ uid }) => uid === 'u2')!;
  await setStorage('token', backend.world.login(dealer));
  await act(async () => emitEvent('refreshHomeLogin'));
  await see('暂存退货');
  await see('1');
  expect(screen.queryByText('含税业务')).toBeNull();
});

test.each([
  [{ type: 'progdoor_daylog', otherid: '12,3' }, 'IDIndex', { pjId: '12', batch: '3' }],
  [{ type: 'OpenPlan', otherid: 'XQ1' }, 'CenterStorageIndex', { planNo: 'XQ1', deptId: undefined }],
  [{ type: 'workflow@33', otherid: 'a7' }, 'DeclareIndex', { instanceId: 'a7' }],
  [{ type: 'survey', otherid: '7' }, undefined, undefined],
  [{ type: 'notice', otherid: '' }, undefined, undefined],
])('%p opens %p', async (message, route, params) => {
  await startApp({ as: 'u1' });
  await see('订单管理');
  const opened = jest.spyOn(nav, 'openModule').mockReturnValue();
  await act(() => goOtherPage({ id: 1, ...message }, {}));
  await act(async () => {});
  if (route) expect(opened).toHaveBeenCalledWith(route, expect.objectContaining(params));
  else expect(opened).not.toHaveBeenCalled();
  opened.mockRestore();
});
