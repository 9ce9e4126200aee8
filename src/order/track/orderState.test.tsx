import { act, screen, waitFor } from '@testing-library/react';
import { Format } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import type { Routes } from '@/base/nav/routes';
import { getRecord, setRecord } from '@/base/storage/store';
import { ordersOf } from '../../../backend/order/orders';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel } from '../../../tests/app';
import { backend, callsTo, loseReplyTo } from '../../../tests/backend';
import { orderUrls, sentTo } from '../../../tests/orderSystem';

const [staff, dealer] = ['u1', 'u2'];
/** Three lines, none in production yet. */
const waiting = 'DD2027030102';
const page = 'http://localhost/demo/order/pages/change';

const open = async (as: string, oea01: string, params: Partial<Routes['orderState']> = {}) => {
  const urls = await orderUrls(as);
  const roleType = as === staff ? 'in' : 'out';
  await startApp({
    as,
    at: 'orderState',
    params: { urls, roleType, code: { oea01, enableSelOrder: 1 }, ...params },
  });
  await see('项次 1');
};

const pick = (line: number) => tapLabel(`选择项次${line}`);

/** What the web page of the bottom bar is told. */
const openedWith = async () => {
  await tap('变更申请');
  const frame = await waitFor(() => document.querySelector('iframe')!);
  const { searchParams } = new URL(frame.src);
  await pressBack();
  await waitFor(() => expect(document.querySelector('iframe')).toBeNull());
  return { orderNo: searchParams.get('orderNo'), oebs: searchParams.get('oebs') };
};

const deleteLine = async (line: number) => {
  await tap(`项次 ${line}`);
  await tap('删除');
  await tap('确定');
  await see('删除成功');
};

test('the bottom bar acts on the picked lines, and forgets one that was deleted', async () => {
  await open(staff, waiting, { bottomMenus: [{ title: '变更申请', addUrl: page }] });
  await tap('变更申请');
  await see('请先选择项次！');
  await pick(3);
  await pick(2);
  expect(await openedWith()).toEqual({ orderNo: waiting, oebs: '2；3' });

  await deleteLine(2);
  await seeNot('项次 2');
  expect(await openedWith()).toEqual({ orderNo: waiting, oebs: '3' });
  await tap('全选');
  expect(await openedWith()).toEqual({ orderNo: waiting, oebs: null });
  await tap('全选');
  await tap('变更申请');
  expect(document.querySelector('iframe')).toBeNull();
});

test('after its only line an order is gone, and the order home shows', async () => {
  const reBack = jest.fn();
  await open(staff, 'DD2027030100', { reBack });
  await deleteLine(1);
  await waitFor(() => expect(nav.current()).toBe('orderList'));
  expect(reBack).toHaveBeenCalledWith(1);
  expect(callsTo('order_orderDetail')).toHaveLength(1);
});

test('an audit is offered until it is done', async () => {
  await open(staff, 'DD2027030163');
  await press('审核');
  await see('审核修改订单');
  await pressBack();
  ordersOf(backend.world)
    .find(({ oea01 }) => oea01 === 'DD2027030163')!
    .lines.forEach((line) => (line.check = 0));
  await act(async () => emitEvent('orderDetailChanged'));
  await seeNot('审核');
});

test('an audit is about the order as it is by now', async () => {
  await open(staff, 'DD2027030163');
  ordersOf(backend.world).find(({ oea01 }) => oea01 === 'DD2027030163')!.lines[0]!.amount = 77;
  await press('审核');
  await see('该订单已变更，请核对');
  await press('审核');
  await see('审核修改订单');
  const [{ data }] = await sentTo('order_getConfirmInfo');
  expect(data.order_product).toMatchObject([{ amount: 77 }]);
});

test('a start date changes once the service took it', async () => {
  ordersOf(backend.world).find(({ oea01 }) => oea01 === 'DD2027030100')!.pay_date = '';
  await open(dealer, 'DD2027030100');
  const shown = () => screen.getByText('开工日期：').nextSibling!.textContent;
  const change = async () => {
    await tapLabel('修改开工日期');
    await tap('确定');
  };
  backend.faults.answer('/modifyPayDate', refuse('订单已排产'));
  await change();
  await see('订单已排产');
  expect(shown()).toBe('无');
  await change();
  const pay_date = Format(new Date(), 'yyyy-MM-dd');
  await waitFor(() => expect(shown()).toBe(pay_date));
  // The same once more is no change.
  await change();
  const sent = await sentTo('modifyPayDate');
  expect(sent).toHaveLength(2);
  expect(sent[1]).toEqual({ data: { orderinfo: { oea01: 'DD2027030100', pay_date } } });
});

test('a start date whose answer was lost shows as the service has it', async () => {
  ordersOf(backend.world).find(({ oea01 }) => oea01 === 'DD2027030100')!.pay_date = '';
  await open(dealer, 'DD2027030100');
  loseReplyTo('/modifyPayDate');
  await tapLabel('修改开工日期');
  await tap('确定');
  await see(Format(new Date(), 'yyyy-MM-dd'));
});

test('after a refusal an order shows what somebody else has made of it', async () => {
  const order = ordersOf(backend.world).find(({ oea01 }) => oea01 === 'DD2027030100')!;
  order.pay_date = '';
  await open(dealer, order.oea01!);
  order.pay_date = '2027-12-24';
  backend.faults.answer('/modifyPayDate', refuse('订单已排产'));
  await tapLabel('修改开工日期');
  await tap('确定');
  await see('2027-12-24');
});

test('what was delivered is ordered again for the same customer, and begins anew', async () => {
  await open(staff, 'DD2027030142');
  await tap('项次 1');
  await tap('再次下单');
  await see('含13%增值税');
  await press('提交订单');
  await see('下单成功');
  const [order] = ordersOf(backend.world);
  expect(order).toMatchObject({ customer_name: '杭州余杭旗舰店', dealer, state: '9' });
  expect(order!.lines).toMatchObject([{ huase: '福满堂', outstorenum: 0, modify_flag: 1, oeb_lot: '' }]);
});

test('who comes from outside gets token and role first, also in place of a token without a route address', async () => {
  await setRecord('orderSysToken', { token: 'order-u1.0', expiration: Date.now() + 3600_000 });
  await startApp({
    as: staff,
    at: 'orderState',
    params: {
      code: { oea01: 'DD2027030122' },
      fromOther: true,
      tokenurl: 'http://localhost/demo/order/token',
      fromPage: 'tableCenter',
    },
  });
  // The production of a line is for the staff.
  expect(await screen.findAllByText('钣金')).toHaveLength(2);
  expect(screen.queryByText('报表中心')).toBeNull();
  expect((await getRecord('orderSysToken'))!.k8s_order_route).toContain('/order/routes');
});

test('who deletes the last line of an order does not come back to it', async () => {
  const order = ordersOf(backend.world).find(({ state }) => state === '9')!;
  order.lines.splice(1);
  await open(staff, order.oea01);
  await tap('项次 1');
  await tap('删除');
  await tap('确定');
  await see('删除成功');
  await waitFor(() => expect(nav.current()).toBe('orderList'));
  await pressBack();
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
});
