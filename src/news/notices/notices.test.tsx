import { act, screen, waitFor } from '@testing-library/react';
import { onEvent } from '@/base/events';
import { refuse } from '../../../backend/service';
import { choose, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';

const url = 'http://localhost/demo/platform/notices/token';
const open = (initType?: number) => startApp({ as: 'u2', at: 'notice', params: { url, initType } });
const title = '清明节发货安排';
const hearts = () =>
  screen.getAllByLabelText(/^(取消)?收藏$/).map((heart) => /\d+/.exec(heart.textContent!)?.[0]);

test('what the user does to a notice shows wherever it is listed', async () => {
  const heard = jest.fn();
  const stop = onEvent('unreadNumChange', heard);
  await open(2);
  await tap(title);
  await see('通知详情');
  await waitFor(() => expect(heard).toHaveBeenCalledTimes(1));
  stop();
  await tapLabel('点赞');
  await waitFor(() => expect(callsTo('/notices/praise')).toHaveLength(1));
  await tapLabel('点赞');
  await see('您已经点过赞了！');
  await tapLabel('收藏');
  await waitFor(() => expect(callsTo('/notices/cancelCollectOne')).toHaveLength(1));
  await pressBack();
  await see('27');
  await waitFor(() => expect(hearts()[0]).toBe('17'));

  await tap('搜索关键字…');
  await type('搜索关键字 ...', '清明');
  await tapLabel('搜索');
  await see('没有更多数据');
  await tapLabel('收藏');
  await waitFor(() => expect(hearts().at(-1)).toBe('18'));
  await pressBack();
  await waitFor(() => expect(hearts()[0]).toBe('18'));

  await tap('我的收藏');
  await see('智能锁固件升级说明');
  // What was collected last stands first of the three.
  await tapLabel('取消收藏', -3);
  await tap('确定');
  await waitFor(() => expect(callsTo('/favourites/cancelNotice')).toHaveLength(1));
  await pressBack();
  await waitFor(() => expect(hearts()[0]).toBe('17'));
});

test('a refused favourite leaves the row as it was', async () => {
  await open(2);
  await see(title);
  backend.faults.answer('/notices/cancelCollect', refuse('服务器繁忙'));
  await tapLabel('取消收藏', 0);
  await see('是否确认取消收藏？');
  await tap('确定');
  await see('服务器繁忙');
  expect(hearts()[0]).toBe('18');
});

test('a category counts in the search at once, with or without a word', async () => {
  await open();
  await tap('搜索关键字…');
  await see('智能锁固件升级说明');
  await choose('全部', '物流');
  await seeNot('智能锁固件升级说明');
  await type('搜索关键字 ...', '清明 & 100%');
  await tapLabel('搜索');
  await see('暂无通知');
  await type('搜索关键字 ...', '');
  await see(title);
  const paths = callsTo('/notices/list')
    .map(({ url: address }) => decodeURIComponent(address.split('/list/')[1]!.split('/page/')[0]!))
    .slice(-4);
  expect(paths).toEqual([
    'keyword/null',
    'keyword/null/classid/2',
    'classid/2/keyword/清明 & 100%',
    'keyword/null/classid/2',
  ]);
});

test('an attachment that is refused is not there', async () => {
  await open(1);
  await tap('云境系列安装要点与配套资料');
  backend.faults.answer('/notices/enclosure', refuse('附件已过期'));
  await tap('产品检测报告.pdf');
  await see('附件已过期');
  expect(screen.queryByText('已下载')).toBeNull();
  await act(async () => {});
  expect(callsTo('/notices/enclosure')[0]!.url).toMatch(/\?id=41&token=notice-u2/);
});
