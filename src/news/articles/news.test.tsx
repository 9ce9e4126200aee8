import { act, screen, waitFor } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { clearuserInfo } from '@/base/net/session';
import { settings } from '@/base/settings';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { logIn } from '../../../tests/systems';
import { mendPictures } from './mendPictures';

const news = 'http://localhost/demo/platform/news';
const urls = { typeUrl: `${news}/types`, listUrl: `${news}/list` };
const open = (as?: string) => startApp({ as, at: 'newsList', params: { urls, pageTitle: '最新资讯' } });

test('kinds that nobody knows are left out, and without any the user may ask again', async () => {
  backend.faults.answer('/news/types', replyWith([{ id: 9, name: '视频', label: 'video' }]));
  await open();
  await see('最新资讯');
  await see('暂无资讯菜单');
  await tap('点击刷新');
  await see('行业资讯');
  await seeNot('视频');
});

test('after another login everything begins anew, and the export comes back with the achievements', async () => {
  await startApp({ as: 'u1' });
  await tap('资讯');
  await see('2027 春季订货会在杭州举行');
  expect(screen.queryByText('导出')).toBeNull();
  await tap('公司业绩');
  await see('导出');
  const asked = () => callsTo('/news/achievements').length;
  expect(asked()).toBe(1);

  await act(async () => void (await clearuserInfo()));
  await seeNot('导出');
  await waitFor(() => expect(asked()).toBe(2));
  expect(callsTo('/news/types').at(-1)!.url).toContain('token=guest');

  await logIn();
  await act(async () => emitEvent('refreshHomeLogin'));
  await waitFor(() => expect(asked()).toBe(3));
  expect(screen.queryByText('导出')).toBeNull();
  await tap('公司业绩');
  await see('导出');
});

test('a piece of news is collected once, and says so from then on', async () => {
  await open('u1');
  await tap('2027 春季订货会在杭州举行（5）');
  await tapLabel('更多');
  backend.faults.answer('/news/collect', refuse('收藏已满'));
  await tap('收藏');
  await see('收藏已满');
  await press('收藏');
  await see('收藏成功');
  await tapLabel('更多');
  await see('已收藏');
  expect((await bodiesTo('/news/collect')).at(-1)).toEqual({
    data: { id: '', labelid: '2', collectingid: 5 },
  });
  await pressBack();
  await pressBack();
  await see('最新资讯');
  // The mark of the views turns red.
  expect(screen.getAllByText('1200')[0]!.style.color).toBe('rgb(253, 114, 114)');
});

test('without a link a piece of news can only be collected', async () => {
  backend.faults.answer('/news/shareData', replyWith({ title: '订货会' }));
  await startApp({ at: 'newsDetail', params: { url: `${news}/detail/id/5` } });
  await tapLabel('更多');
  await see('收藏');
  for (const text of ['复制链接地址', 'QQ']) expect(screen.queryByText(text)).toBeNull();
});

test('without its comments a piece of news shows all the same', async () => {
  backend.faults.answer('/news/comments', refuse('评论加载失败'));
  await startApp({ at: 'newsDetail', params: { url: `${news}/detail/id/1` } });
  await see('评论加载失败');
  await see('2027 春季订货会在杭州举行');
});

const { articleImagePrefix: host } = settings;

test.each([
  [`<img src="${host}/a?wx_fmt=png&tp=1" alt="?">`, `<img src="${host}/a.jpg" alt="?">`],
  [`<img class='x' src='${host}/a/b?'>`, `<img class='x' src='${host}/a/b.jpg'>`],
  [`<img src="${host}/a">`, `<img src="${host}/a">`],
  ['<img src="http://localhost/x.png?v=2">', '<img src="http://localhost/x.png?v=2">'],
  [`<a href="${host}/a?b">图</a>`, `<a href="${host}/a?b">图</a>`],
])('%s', (markup, mended) => expect(mendPictures(markup)).toBe(mended));
