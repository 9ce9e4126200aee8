import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';
import { nav } from '@/base/nav/nav';
import { ordersOf } from '../../../backend/order/orders';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { orderUrls, sentTo } from '../../../tests/orderSystem';

describe('orders that wait', () => {
  const open = async (code: { isMe?: string; isAudit: boolean }) =>
    startApp({ as: 'u1', at: 'toConfirmOrder', params: { urls: await orderUrls('u1'), code } });

  test.each([
    ['待确认DD2027030160', { isMe: '1', isAudit: false }, '去确认', { self: '1', method: '11' }],
    ['待确认DD2027030160', { isAudit: false }, undefined, { self: '', method: '11' }],
    ['待审核DD2027030163', { isMe: '0', isAudit: true }, '去审核', { self: '0', method: '12' }],
  ])('%s, asked with %p', async (order, code, button, sent) => {
    await open(code);
    await see(order);
    expect(screen.queryAllByText(/^去/)[0]?.textContent).toBe(button);
    expect(await sentTo('order_orderList_java')).toEqual([
      { ...sent, page: 1, pagesize: 10, token: 'order-u1.1' },
    ]);
  });

  test('come anew once one of them has changed, not after a mere look', async () => {
    await open({ isMe: '1', isAudit: true });
    const audit = async (order: string) => {
      const row = (await see(order)).parentElement!.parentElement!;
      await act(async () => void fireEvent.click(row.querySelector('button')!));
      await see('订单状态');
    };
    await audit('待审核DD2027030163');
    await pressBack();
    await seeNot('订单状态');
    expect(callsTo('/order_orderList_java')).toHaveLength(1);

    Object.assign(ordersOf(backend.world).find(({ oea01 }) => oea01 === 'DD2027030163')!.lines[0]!, {
      delete_flag: 1,
    });
    await audit('待审核DD2027030163');
    await tap('项次 1');
    await tap('删除');
    await tap('确定');
    await waitFor(() => expect(callsTo('/order_orderList_java').length).toBeGreaterThan(1));
  });
});

test('the materials of a line come at the second try, and their buyers can be called', async () => {
  const call = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  backend.faults.answer('/material_query', refuse('物料系统维护中'));
  const urls = await orderUrls('u1');
  await startApp({
    as: 'u1',
    at: 'NoStartMaterial',
    params: { urls, orderNo: 'DD2027030100', xiangci: 1 },
  });
  await tap('点击刷新');
  await see('冷轧钢板 0.8');
  await tap(/13800000031/, 0);
  expect(call).toHaveBeenCalledWith('tel:13800000031');
});

test('a receipt address is found and picked, by a module that only knows the way to the token', async () => {
  const reBack = jest.fn();
  await startApp({
    as: 'u2',
    at: 'receiptAddr',
    params: { urls: { getordertoken: 'http://localhost/demo/order/token' }, coFrom: 'firmOrder', reBack },
  });
  await see(/陈国强/);
  await tapLabel('搜索');
  expect(callsTo('/address_list')).toHaveLength(1);
  await type('姓名、电话、地址', '宁波');
  await tapLabel('搜索');
  await seeNot(/陈国强/);
  await tap(/李秀英/);
  expect(reBack).toHaveBeenCalledWith(expect.objectContaining({ id: 2, city: '宁波市', county: '鄞州区' }));
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
});

test.each([
  ['ConfirmedTransferPriceView', '2', 1],
  ['ReferenceTransferPriceView', '1', 0],
] as const)('%s shows what is known of the price', async (at, type, workOrders) => {
  const order = ordersOf(backend.world).find(({ state }) => state === '4')!;
  order.oea01 = 'DD 1&2';
  const params = { urls: await orderUrls('u1'), itemId: 1, orderNo: order.oea01, phoneNo: '+86 138' };
  await startApp({ as: 'u1', at, params });
  expect((await see('定制')).previousSibling!.textContent).toBe('0');
  expect(screen.getByText('样品').previousSibling!.textContent).toBe('待定');
  expect(screen.queryAllByText('工单号')).toHaveLength(workOrders);
  const { searchParams } = new URL(callsTo('/getPriceList')[0]!.url);
  expect([searchParams.get('type'), searchParams.get('phoneNo')]).toEqual([type, '+86 138']);
});

test.each([['云境'], [{ attri_name: '云境' }]])(
  'of the values of an attribute %p is marked',
  async (current) => {
    const callback = jest.fn();
    const urls = await orderUrls('u1');
    await startApp({
      as: 'u1',
      at: 'AttributePickList',
      params: { urls, title: '花色', currentValue: current, queryParams: { doorType: 'M7' }, callback },
    });
    await see('云境');
    expect(screen.getByText('云境').parentElement!.getAttribute('aria-selected')).toBe('true');
    expect(new URL(callsTo('/get_attri')[0]!.url).searchParams.get('doorType')).toBe('M7');
    await tap('福满堂');
    expect(callback).toHaveBeenCalledWith(expect.objectContaining({ attri_name: '福满堂' }));
  },
);

test('orders are counted for another period, and for a department with all below it', async () => {
  await startApp({ as: 'u1', at: 'OrderSumReport', params: { urls: await orderUrls('u1') } });
  await see('成都办事处');
  await tap('部门', 0);
  await see('华东大区');
  await tap('确定');
  await see('请选择部门');
  await act(
    async () => void fireEvent.click((await see('华东大区')).parentElement!.previousSibling as Element),
  );
  await tap('确定');
  await seeNot('成都办事处');
  await see('宁波办事处');
  // It stands in the bar now.
  await see('华东大区');
});
