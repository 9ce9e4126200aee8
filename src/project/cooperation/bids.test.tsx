import { act, screen, waitFor } from '@testing-library/react';
import { saveToAlbum } from '@/base/files/album';
import { captureView } from '@/base/files/captureView';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import {
  press,
  pressBack,
  scrollToEnd,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  tapTwice,
  type,
} from '../../../tests/app';
import { backend, callsTo, loseReplyTo } from '../../../tests/backend';

jest.mock('@/base/files/captureView', () => ({ captureView: jest.fn() }));
jest.mock('@/base/files/album', () => ({ saveToAlbum: jest.fn() }));

const address = '/cooperation/getlist';
const river = /^滨江花园三期/;

const urls = () => backend.world.urls('/cooperation');

const open = async (params = {}) => {
  await startApp({ as: 'u1', at: 'projectYwList', params: { urls: urls(), ...params } });
  await screen.findAllByText(river);
};

/** What the lists have asked for since the last look, without the token. */
function newCalls() {
  const calls = callsTo(address).slice(seen);
  seen += calls.length;
  return calls.map(({ url }) =>
    decodeURIComponent(url)
      .split(address)[1]!
      .replace(/\/token.*/, ''),
  );
}
let seen = 0;
beforeEach(() => (seen = 0));

test('an area narrows both lists, and a typed search counts only once it is sent', async () => {
  await open();
  expect(newCalls()).toEqual([
    '/isMine/2/state/1/page/1/pagesize/20',
    '/isMine/2/state/2/page/1/pagesize/20',
  ]);
  await tap('全部');
  await tap('浙江省');
  await tap('杭州市');
  await waitFor(() => expect(callsTo(address)).toHaveLength(4));
  expect(newCalls()[0]).toBe('/sheng/浙江省/shi/杭州市/isMine/2/state/1/page/1/pagesize/20');
  await tap('浙江省杭州市');
  await tap('确定');
  expect(newCalls()).toEqual([]);

  await type('搜索项目名称...', '医院');
  await tap('浙江省杭州市');
  await tap('浙江省');
  await tap('全部');
  await waitFor(() => expect(callsTo(address)).toHaveLength(6));
  await scrollToEnd(0);
  await waitFor(() => expect(callsTo(address)).toHaveLength(7));
  expect(newCalls().at(-1)).toBe('/isMine/2/state/1/page/2/pagesize/20');
  await tapLabel('搜索');
  await waitFor(() => expect(callsTo(address)).toHaveLength(8));
  expect(newCalls()).toEqual(['/searchkey/医院/isMine/2/state/2/page/1/pagesize/20']);
});

test('who is not admitted sees a picture and the way back; any other failure can be tried again', async () => {
  backend.faults.answer('/getAreaUrl', refuse('您暂无权限', -5));
  await startApp({ as: 'u1', at: 'projectYwList', params: { urls: urls() } });
  await see('您暂无权限');
  await see('工程合作项目信息平台');
  expect(screen.queryByText('点击刷新')).toBeNull();
  await tapLabel('返回');
  await seeNot('工程合作项目信息平台');

  backend.faults.answer('/getAreaUrl', refuse('服务器繁忙'));
  await act(async () => nav.push('projectYwList', { urls: urls() }));
  await see('服务器繁忙');
  await tap('点击刷新');
  await screen.findAllByText(river);
});

test('a sign-up is sent once, and a refused one changes nothing', async () => {
  await open();
  backend.faults.answer('/operateUrl', refuse('报名人数已满'));
  await tap('报名');
  await see('报名人数已满');
  const free = screen.getAllByText('报名').length;
  await tapTwice('报名');
  await see('报名成功');
  await waitFor(() => expect(screen.getAllByText('报名')).toHaveLength(free - 1));
  expect(callsTo('/operateUrl')).toHaveLength(2);
});

test('what is cancelled in the detail reloads every list below it with all pages shown', async () => {
  await open();
  await scrollToEnd(0);
  await waitFor(() => expect(callsTo(address)).toHaveLength(3));
  await tapLabel('我的工程业务');
  await waitFor(() => expect(callsTo(address)).toHaveLength(5));
  newCalls();
  await see('我的工程业务');
  await tap(/^苏州工业园区人才公寓（一期至四期）.*项目$/);
  await tap('取消');
  await see('是否确定取消该报名?');
  backend.faults.answer('/operateUrl', refuse('已进入评标'));
  await tap('确定');
  await see('已进入评标');
  expect(newCalls()).toEqual([]);

  await press('取消');
  await see('是否确定取消该报名?');
  await tap('确定');
  await see('取消成功');
  await waitFor(() => expect(callsTo(address)).toHaveLength(9));
  expect(newCalls().sort()).toEqual([
    '/isMine/1/state/1/page/1/pagesize/20',
    '/isMine/1/state/2/page/1/pagesize/20',
    '/isMine/2/state/1/page/1/pagesize/40',
    '/isMine/2/state/2/page/1/pagesize/20',
  ]);
  await seeNot('取消');
});

test('up to three bids are shared as one picture, in the order of choice', async () => {
  jest.mocked(captureView).mockResolvedValue('/bids.jpg');
  jest.mocked(saveToAlbum).mockRejectedValueOnce(new Error('')).mockResolvedValue('album://1');
  await open();
  await tapLabel('分享');
  await tap('分享');
  await see('请选择要分享的工程项目');
  for (const name of ["选择O'Neil & 合生中心防火门", '选择滨江花园三期入户门采购及安装'])
    await tapLabel(name, 0);
  await tapLabel(/^选择苏州/, 0);
  await tapLabel(/^选择宁波/, 0);
  await see('单次最多分享3条');
  await press('分享');
  await see('分享失败');
  const shown = screen.getAllByText(/^￥/).map(({ previousSibling }) => previousSibling!.textContent);
  expect(shown.map((name) => name!.slice(0, 2))).toEqual(["O'", '滨江', '苏州']);
  await tapLabel('分享');
  await see('微信好友');
  const picture = (jest.mocked(captureView).mock.lastCall![0] as { current: unknown }).current as HTMLElement;
  expect(picture.textContent).not.toContain('返回');
  await pressBack();
  await pressBack();
  await tap('取消');
  await tapLabel('分享');
  for (const box of screen.getAllByRole('checkbox')) expect(box.getAttribute('aria-checked')).toBe('false');
});

test('a bid that does not load again after the sign-up offers another try and nothing else', async () => {
  await startApp({ as: 'u1', at: 'projectYwDetail', params: { urls: urls(), id: 'b1' } });
  await see('付款方式：');
  backend.faults.answer('/detailUrl', refuse('服务器繁忙'));
  await press('报名');
  await see('服务器繁忙');
  expect(screen.queryByText('付款方式：')).toBeNull();
  await tap('点击刷新');
  await see('付款方式：');
  await see('取消');
});

test('after a sign-up that nobody answered the bid shows what has become of it', async () => {
  await startApp({ as: 'u1', at: 'projectYwDetail', params: { urls: urls(), id: 'b1' } });
  await see('付款方式：');
  loseReplyTo('/operateUrl');
  await press('报名');
  await see(/网络中断/);
  await see('取消');
});

test('a manager is called where the user may not sign up himself', async () => {
  await startApp({ as: 'u4', at: 'projectYwDetail', params: { urls: urls(), id: 'b1', role: '4' } });
  await see('13905790001');
  expect(screen.getAllByText('拨打电话')).toHaveLength(2);
  for (const text of ['报名', '付款方式：']) expect(screen.queryByText(text)).toBeNull();
});
