import { act, screen, waitFor } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { getRecord, setRecord } from '@/base/storage/store';
import { ordersOf } from '../../../backend/order/orders';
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
  type,
} from '../../../tests/app';
import { backend, requests } from '../../../tests/backend';
import { sentTo } from '../../../tests/orderSystem';

const tokenUrl = 'http://localhost/demo/order/token';
const [staff, dealer] = ['u1', 'u2'];

const open = async (as: string, firstOrder = 'DD2027030100') => {
  await startApp({ as, at: 'orderList', params: { url: tokenUrl } });
  await see(firstOrder);
};

/** The bodies of a call, without what all of them carry. */
const bodies = async (call: string) => {
  const all = await sentTo(call);
  return all.map(({ token: _, startTime: __, endTime: ___, ...fields }) => fields);
};
const states = ['9', '4', '5', '8'];
const firstPages = (filter: object = {}) =>
  states.map((orderStatus) => ({ ...filter, page: 1, pageSize: 10, orderStatus }));
const forget = () => requests.splice(0);

/** The attributes of every door type are there, one door type after the other. */
test('the lists take over the filter: attributes only of an exact search, the keyword only of a fuzzy one', async () => {
  await open(staff);
  expect(await bodies('order_order_list')).toEqual(firstPages());

  await tap('已筛选');
  await type('搜索关键字…', '  鄞州 ');
  await tap('精准搜索');
  await tap('装甲门');
  await tapLabel('暗铰链', 1);
  await tapLabel('云境', 1);
  await tapLabel('云境', 1);
  forget();
  await tap('确定');
  await waitFor(async () =>
    expect(await bodies('order_order_list')).toEqual(firstPages({ jiaolian: '暗铰链', doorType: 'M9' })),
  );

  await tap('模糊搜索');
  forget();
  await tap('确定');
  await waitFor(async () =>
    expect(await bodies('order_order_list')).toEqual(firstPages({ keyWord: '鄞州' })),
  );
  await see('DD2027030102');
  expect(screen.queryByText('DD2027030100')).toBeNull();

  // What was picked among the attributes is gone, the door type is still the same.
  await tap('精准搜索');
  await screen.findAllByLabelText('暗铰链');
  forget();
  await tap('确定');
  await waitFor(async () => expect(await bodies('order_order_list')).toEqual(firstPages({ doorType: 'M9' })));

  forget();
  await tap('重置');
  await see('请先选择门类别才可进行属性筛选');
  expect(requests).toEqual([]);
  await tap('确定');
  await waitFor(async () => expect(await bodies('order_order_list')).toEqual(firstPages()));
});

test('the orders of the old filter are not taken for those of the new one', async () => {
  await open(dealer);
  const answer = backend.faults.hold('/order_order_list');
  await tap('已筛选');
  await tap('筛选');
  await see('刷新中');
  answer();
  await seeNot('刷新中');
});

test('an order that waits for the staff shows with the way to the others', async () => {
  await open(staff);
  await see('待确认DD2027030160');
  await see('共2单未审核，查看全部>>');
  expect(await bodies('order_orderList_java')).toEqual(
    ['11', '12'].map((method) => ({ self: '1', method, page: 1, pagesize: 1 })),
  );
});

test('a dealer sees his own orders and nothing that waits', async () => {
  await open(dealer);
  expect(screen.queryByText(/鄞州/)).toBeNull();
  expect(await bodies('order_orderList_java')).toEqual([]);
});

test('a change of an order refreshes all lists and what waits, with the filter of the user', async () => {
  await open(staff);
  await see('待审核DD2027030163');
  forget();
  backend.faults.answer('/order_orderList_java', refuse('服务器繁忙'));
  await act(async () => emitEvent('orderChanged'));
  await waitFor(async () => expect(await bodies('order_order_list')).toEqual(firstPages()));
  // It is not known any more whether this one still waits.
  await seeNot(/^待确认/);
  await see('待审核DD2027030163');
});

test('an order that somebody else has confirmed waits no more', async () => {
  await open(staff);
  await tap('去确认');
  await see('提交订单');
  delete ordersOf(backend.world).find(({ oea01 }) => oea01 === 'DD2027030160')!.waitsFor;
  await press('提交订单');
  await see('该订单已由他人处理');
  await pressBack();
  await see('待确认DD2027030161');
});

test('pages come as the user scrolls, and a failed one is asked for again with a tap', async () => {
  await open(staff);
  await scrollToEnd(0);
  await see('DD2027030119');
  backend.faults.answer('/order_order_list', refuse('服务器繁忙'));
  await scrollToEnd(0);
  await waitFor(async () => expect(await bodies('order_order_list')).toHaveLength(6));
  expect(screen.queryByText('服务器繁忙')).toBeNull();
  await see('DD2027030119');
  await tap('加载失败，点击重试');
  await see('DD2027030121');
});

test('orders of one customer are picked for a web page', async () => {
  await open(staff);
  const pick = (order: string) => tapLabel(`选择DD20270301${order}`);
  await pick('01');
  await pick('00');
  await pick('02');
  await see('只能选择同一客户的多个订单！');
  await pick('03');
  await pick('03');
  await tap('变更申请');
  await waitFor(() => expect(document.querySelector('iframe')!.src).toContain('/pages/change'));
  const { searchParams } = new URL(document.querySelector('iframe')!.src);
  expect(searchParams.get('orderNo')).toBe('DD2027030101；DD2027030100');
});

const hour = 3600_000;
test.each([
  ['one that is good', { expiration: Date.now() + hour }, false],
  ['one without an end', {}, true],
  ['one that has ended', { expiration: Date.now() - hour }, true],
  ['one of another gateway', { expiration: Date.now() + hour, k8s_order_route: 'http://old/routes' }, true],
])('of stored tokens, %s', async (_, record, isReplaced) => {
  const stored = { token: 'order-u1.0', k8s_order_route: 'http://localhost/demo/order/routes', ...record };
  await setRecord('orderSysToken', stored);
  await open(staff);
  expect((await getRecord('orderSysToken'))!.token !== stored.token).toBe(isReplaced);
});

test('who does not get in can try again', async () => {
  backend.faults.answer('/order/routes', refuse('订单系统维护中'));
  await startApp({ as: staff, at: 'orderList', params: { url: tokenUrl } });
  await see('订单系统维护中');
  await tap('点击刷新');
  await see('DD2027030100');
});
