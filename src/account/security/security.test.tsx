import { screen, waitFor } from '@testing-library/react';
import * as constants from '@/base/constStr';
import { nav } from '@/base/nav/nav';
import { getAsyncStorage, getRecord, setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { see, startApp, tap } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';

const deletions = () => callsTo('UCenter/logout');

const open = () => startApp({ as: 'u1', at: 'selfset', params: {} });

const answer = async (text: string) => {
  await tap('账号注销');
  await tap(text);
};

afterEach(() => jest.restoreAllMocks());

test('only iOS offers to delete the account', async () => {
  await open();
  await see('登录密码修改');
  expect(screen.queryByText('账号注销')).toBeNull();
});

test('a deletion logs out and forgets the phone, a refused one changes nothing', async () => {
  jest.replaceProperty(constants, 'isIOS', true);
  await setRecord('userLoginInnfo', [{ phone: '13800000001' }, { phone: '13800000002' }]);
  await open();
  await answer('否');
  backend.faults.answer('UCenter/logout', refuse('账号下有未完成的订单'));
  await answer('是');
  expect(deletions()).toEqual([]);
  await see('账号下有未完成的订单');
  expect(await getAsyncStorage('token')).toMatch(/^u1/);

  await answer('是');
  await see('注销成功!');
  expect(deletions()).toHaveLength(2);
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
  expect(await getAsyncStorage('token')).toBeNull();
  expect(await getRecord('userLoginInnfo')).toEqual([{ phone: '13800000002' }]);
});
