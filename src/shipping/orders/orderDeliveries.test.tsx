import { screen } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { orderUrls } from '../../../tests/orderSystem';

const answer = (call: string, data: unknown) => backend.faults.answer(call, replyWith(data));

/** An order whose doors have left. */
const delivered = 'DD2027030140';

test('the work orders of an order stand by their waybills, those without one last', async () => {
  const urls = await orderUrls('u1');
  await startApp({
    as: 'u1',
    at: 'orderState',
    params: { urls, roleType: 'in', code: { oea01: delivered } },
  });
  answer('/getDeliveryNumber', [
    { oeb_lot: 'GD1', invoice_num: 'A', departure_date: '2024-03-01' },
    { oeb_lot: 'GD4', invoice_num: '' },
    { oeb_lot: 'GD2', invoice_num: 'B' },
    { oeb_lot: 'GD3', invoice_num: 'A', departure_date: '2024-03-09' },
  ]);
  await tap('发货信息');
  await see('GD1');
  const shown = screen.getAllByText(/^(GD\d|A|B|2024.*)$/).map(({ textContent }) => textContent);
  expect(shown).toEqual(['GD1', 'GD3', 'A', '2024-03-01', 'GD2', 'B', 'GD4']);
  await tap('A');
  await see('该发货单不存在');
});

test('a vehicle shows what it carries of the order', async () => {
  const urls = await orderUrls('u1');
  await startApp({
    as: 'u1',
    at: 'OrderDeliveryInfoList',
    params: { urls, pageLabel: 'transInfo', oea01: delivered },
  });
  answer('/getTransDetail', []);
  await tap(/^浙G/);
  await see('暂无数据');
  expect(callsTo('/getTransDetail')[0]!.url).toMatch(/\/id\/jhd19\//);
  await pressBack();
  await seeNot('暂无数据');
  expect(nav.current()).toBe('OrderDeliveryInfoList');
  await tap(/^浙G/);
  await see('产品信息');
  await see('联系司机');
});
