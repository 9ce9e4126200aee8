import { act, screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import {
  freeButtons,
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
import { backend, callsTo, requests } from '../../../tests/backend';
import { urls } from './urls';

const open = async () => {
  await startApp({ as: 'u1', at: 'waybillList', params: { urls } });
  await see('YD20240301');
};

/** What followed the name of a call in its address, without the token. */
const sent = (call: string) =>
  requests.flatMap(({ url }) => {
    const [, values] = decodeURIComponent(url).split(`/showcase/${call}/`);
    return values === undefined ? [] : [values.replace(/\/?token.*/, '')];
  });

const settle = () => act(() => new Promise((done) => setTimeout(done, 50)));

test('pages come as the user scrolls, up to the last one', async () => {
  await open();
  for (const next of ['YD20240311', 'YD20240321', 'YD20240331', 'YD20240341']) {
    await scrollToEnd();
    await see(next);
  }
  await scrollToEnd();
  await see('没有更多数据');
  expect(sent('waybills')).toEqual([1, 2, 3, 4, 5].map((page) => `page/${page}/pagesize/10`));
});

test('a search counts once it is wanted, under an overlay', async () => {
  await open();
  await type('运单号、收货人', '武义县');
  await scrollToEnd();
  await see('YD20240311');
  const release = backend.faults.hold('/waybills');
  await tapLabel('搜索');
  await see('查询中…');
  release();
  await seeNot('查询中…');
  await see('YD20240306');
  expect(screen.queryByText('YD20240301')).toBeNull();
  await scrollToEnd();
  await see('没有更多数据');
  await type('运单号、收货人', '');
  await see('YD20240301');
  expect(sent('waybills').slice(1)).toEqual([
    'page/2/pagesize/10',
    'page/1/pagesize/10/searchKey/武义县',
    'page/2/pagesize/10/searchKey/武义县',
    'page/1/pagesize/10',
  ]);
});

test('a failed first page can be tried again, a failed later one leaves the rows', async () => {
  backend.faults.answer('/waybills', refuse('服务器繁忙'));
  await startApp({ as: 'u1', at: 'waybillList', params: { urls } });
  await see('服务器繁忙');
  await tap('点击刷新');
  await see('YD20240301');
  backend.faults.answer('/waybills', refuse('网络请求超时'));
  await scrollToEnd();
  await see('网络请求超时');
  await see('YD20240310');
});

test('an action asks, blocks the screen and updates the list behind it', async () => {
  await open();
  await scrollToEnd();
  await see('YD20240311');
  await tap('YD20240302');
  await see('王师傅');
  await tap('签收');
  await tap('取消');
  expect(sent('sign')).toEqual([]);
  const release = backend.faults.hold('/sign');
  await press('签收');
  await tap('确定');
  await see('签收中..');
  release();
  await see('签收成功');
  await seeNot('王师傅');
  expect((await see('YD20240302')).parentElement!.textContent).toBe('已签收YD20240302');
  expect(sent('waybills').at(-1)).toBe('page/1/pagesize/20');
});

test('a second tap does not send again, and a refusal is told', async () => {
  await open();
  await tap('YD20240302');
  const release = backend.faults.hold('/urge');
  await tap('驾驶员');
  await tap('驾驶员');
  release();
  await see('承运商暂不支持催单');
  expect(requests.filter(({ url }) => url.includes('/urge'))).toHaveLength(1);
  await tap('驾驶员');
  expect(requests.filter(({ url }) => url.includes('/urge'))).toHaveLength(2);
});

test('the second half of a double tap neither sends again nor answers a question that has just opened', async () => {
  await open();
  await tap('YD20240302');
  await tapTwice('驾驶员');
  await see('承运商暂不支持催单');
  expect(callsTo('/urge')).toHaveLength(1);
  freeButtons();
  await tapTwice('签收', '确定');
  expect(callsTo('/sign')).toEqual([]);
  await tap('确定');
  await see('签收成功');
});

test('while something is being sent nobody leaves, neither by the back key nor by the bar', async () => {
  await open();
  await tap('YD20240302');
  await see('王师傅');
  const release = backend.faults.hold('/urge');
  await tap('驾驶员');
  await pressBack();
  await tapLabel('返回');
  release();
  await see('承运商暂不支持催单');
  await see('王师傅');
  await pressBack();
  await seeNot('王师傅');
});

test('a screen that was left stays silent', async () => {
  await open();
  const release = backend.faults.hold('/waybill/');
  await tap('YD20240302');
  await pressBack();
  release(refuse('运单不存在'));
  await settle();
  expect(screen.queryByText('运单不存在')).toBeNull();
});

test('pages below tabs are screens of their own under one bar', async () => {
  await startApp({ as: 'u1', at: 'waybillTabs', params: { urls } });
  await see('YD20240301');
  await see('YD20240305');
  expect(sent('waybills')).toEqual(['运输中', '已签收'].map((state) => `page/1/pagesize/10/state/${state}`));
  expect(screen.queryByText('运单信息')).toBeNull();
  await tap('YD20240305');
  await see('王师傅');
});
