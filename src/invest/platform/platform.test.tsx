import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { lookAround, see, seeNot, startApp, tap, tapLabel, tapTwice } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';

const open = async (menuType?: string) => {
  const urls = backend.world.urls(menuType ? '/lumpsum/invest' : '/lumpsum/general');
  await startApp({ as: 'u1', at: 'ContractSystemIndex', params: { urls, menuType } });
  await see(door);
};

/** What was asked for, without the first pages of the platform. */
const queries = () =>
  callsTo('istUrl?')
    .slice(2)
    .map(({ url }) => {
      const { pathname, searchParams } = new URL(url);
      searchParams.delete('token');
      return `${pathname.split('/').at(-1)} ${decodeURIComponent(searchParams.toString())}`;
    });

afterEach(() => void jest.restoreAllMocks());

const door = "O'Neil & 合生中心单元门";

/** Both halves have a box; that of the open projects is the first. */
async function searchOpen(text: string) {
  const [box] = await screen.findAllByPlaceholderText('搜索项目名称...');
  await act(async () => void fireEvent.change(box!, { target: { value: text } }));
  await tapLabel('搜索', 0);
}

const page = 'page=1&pageSize=20';

test.each([
  {
    menuType: 'zhaoshang',
    found: `listUrl ${page}&bidStatus=招标中&keyWord=合生`,
    own: [`myListUrl ${page}&bidStatus=招标中&keyWord=`, `myListUrl ${page}&bidStatus=已招标&keyWord=`],
    cancelled: {
      address: '/signUrl',
      method: 'POST',
      body: { projectid: 'BG2027003', projectId: 3, enrollState: 0 },
    },
  },
  {
    menuType: undefined,
    found: `listUrl ${page}&keyMap=合生&state=0&label=0`,
    own: [`listUrl ${page}&keyMap=&state=0&label=1`, `listUrl ${page}&keyMap=&state=1&label=1`],
    cancelled: { address: '/cancelSign', method: 'PUT', body: { id: 3 } },
  },
])(
  'a project is found, signed up for and given back: $menuType',
  async ({ menuType, found, own, cancelled }) => {
    await open(menuType);
    await searchOpen('合生');
    await waitFor(() => expect(queries()).toEqual([found]));
    await seeNot('滨江花园三期入户门');

    await tap('报名', 0);
    await see('报名成功！');
    expect(await bodiesTo('/signUrl')).toEqual([{ projectid: 'BG2027003', projectId: 3, enrollState: 1 }]);
    await see('已报名');

    lookAround();
    await tapLabel('我的工程业务');
    await waitFor(() => expect(queries().slice(-2)).toEqual(own));
    await tap(door);
    await tap('取消报名');
    await see('取消报名成功！');
    const call = callsTo(cancelled.address).at(-1)!;
    expect(call.method).toBe(cancelled.method);
    expect((await bodiesTo(cancelled.address)).at(-1)).toEqual(cancelled.body);
    // Both lists behind it have learned of it.
    await tapLabel('返回');
    await waitFor(() => expect(screen.getAllByText(door)).toHaveLength(1));
    await tapLabel('返回');
    await seeNot('已报名');
  },
);

test('a detail that does not load keeps the row; after a sign-up it offers another try and nothing else', async () => {
  await open();
  backend.faults.answer('/listUrl', refuse('服务器繁忙'));
  await tap(door);
  await see('服务器繁忙');
  await see('发布时间：');
  // The two lists behind it load again as well.
  for (let load = 0; load < 3; load += 1) backend.faults.answer('/listUrl', refuse('系统维护中'));
  await tapTwice('报名');
  await seeNot('发布时间：');
  expect(callsTo('/signUrl')).toHaveLength(1);
  await tap('点击刷新');
  await see('取消报名');
});

test('a sign-up that nobody answered shows what has become of it', async () => {
  await open();
  await tap(door);
  await see('发布时间：');
  loseReplyTo('/signUrl');
  await tap('报名');
  await see(/网络中断/);
  await see('取消报名');
});

test('only a detail that differs from its row reloads the lists', async () => {
  await open();
  await tap(door);
  await waitFor(() => expect(queries()).toHaveLength(1));
  await tapLabel('返回');
  await seeNot('招标详情');

  backend.faults.answer('/listUrl', replyWith({ list: [] }));
  await tap(door);
  await see('暂无数据');
  const detail = 'listUrl page=1&pageSize=1&id=BG2027003';
  const lists = [0, 1].map((state) => `listUrl ${page}&keyMap=&state=${state}&label=0`);
  await waitFor(() => expect(queries()).toEqual([detail, detail, ...lists]));
});
