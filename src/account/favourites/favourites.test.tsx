import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, replyWith, requests } from '../../../tests/backend';

const url = 'http://localhost/demo/platform/favourites';
const open = (as: string, initialPage = 0) =>
  startApp({ as, at: 'newCollect', params: { url, initialPage } });

/** The calls of the tabs, without the times in the tokens; how far a list reads ahead is its own affair. */
const calls = () =>
  requests
    .map((request) => request.url.split('favourites/')[1]?.replace(/\.\d+/, ''))
    .filter((path) => path && !/^token|page\/2/.test(path));

const cancelFirst = async () => {
  fireEvent.click(screen.getAllByLabelText('取消收藏')[0]!);
  await see('是否确认取消收藏？');
  await tap('确定');
};

afterEach(() => jest.restoreAllMocks());

test('a cancelled product leaves the list, a refused one stays', async () => {
  await open('u1');
  await see('瑞安 甲级防盗门');
  backend.faults.answer('cancelProduct', refuse('服务器繁忙'));
  await cancelFirst();
  await see('服务器繁忙');
  await see('瑞安 甲级防盗门');
  await cancelFirst();
  await seeNot('瑞安 甲级防盗门');
  const page = 'products/labelid/1/page/1/pagesize/10/token/u1';
  const cancel = 'cancelProduct/id/p1/token/u1';
  const again = expect.stringContaining('products/labelid/1/page/1/');
  expect(calls()).toEqual([page, cancel, again, cancel, page]);
});

test('notices use a token of their own, which serves only the user who got it', async () => {
  await open('u1', 2);
  await see('清明节发货安排');
  await cancelFirst();
  await waitFor(() => expect(screen.getAllByLabelText('取消收藏')).toHaveLength(2));
  const page = 'notices/page/1/pagesize/10/token/notice-u1';
  expect(calls()).toEqual([
    'noticeToken/token/u1',
    page,
    'cancelNotice/id/1/token/notice-u1',
    'noticeToken/token/u1',
    page,
  ]);

  // The token of the last user still lies on the phone.
  cleanup();
  requests.length = 0;
  await open('u2', 2);
  await see('清明节发货安排');
  expect(calls()).toEqual(['noticeToken/token/u2', page.replace('u1', 'u2')]);
});

test('what the user does to a notice shows in its row', async () => {
  const push = jest.spyOn(nav, 'openModule');
  await open('u1', 2);
  push.mockReturnValue();
  await tap('清明节发货安排');
  const { id, callback } = push.mock.lastCall![1] as { id: number; callback(code: number): void };
  expect(id).toBe(2);
  await see('26');
  await act(async () => callback(2));
  await see('27');
  await act(async () => callback(3));
  await see('19');
  await act(async () => callback(4));
  await see('26');
});

test('nothing was ever collected', async () => {
  backend.faults.answer('favourites', replyWith([]));
  await open('u1');
  await see('暂无收藏');
});
