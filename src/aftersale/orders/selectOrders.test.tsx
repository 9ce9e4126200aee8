import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { enterAfterSale } from '../../../tests/aftersale';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend } from '../../../tests/backend';
import type { SelectOrderParams } from './SelectOrderList';

const open = async (params: Partial<SelectOrderParams> = {}) => {
  const urls = await enterAfterSale('u1');
  const callback = jest.fn();
  await startApp({ as: 'u1', at: 'SelectOrderList', params: { urls, callback, ...params } });
  return callback;
};

const search = async (customer: string) => {
  await type('搜索客户姓名', customer);
  await tapLabel('搜索');
};

const chosen = ([lines, total]: Parameters<SelectOrderParams['callback']>) => [
  ...lines.map(({ orderNum }) => orderNum),
  total,
];

test('what is chosen outlives searches and pages, and comes back in its order', async () => {
  const earlier = { orderNum: 'DD1', order_count: '5' };
  const callback = await open({ customer: '丽水莲都店', selectOrderList: [earlier] });
  await see('已选订单总数 5');
  await tap(/^DD2027030033/);
  await see('已选订单总数 16');

  await type('搜索客户姓名', '');
  await see(/^DD2027010010/);
  await scrollToEnd();
  await see(/^DD2027020035/);
  await tap(/^DD2027020035/);
  await search('义乌');
  await seeNot(/^DD2027010010/);
  // Ticks those that are shown, and takes them away again.
  await tap('全选');
  await see('已选订单总数 65');
  await tap('全选');
  await see('已选订单总数 23');
  await tap(/^DD2027030012/);
  await tap('保存');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect(chosen(callback.mock.calls[0])).toEqual(['DD1', 'DD2027030033', 'DD2027020035', 'DD2027030012', 33]);
});

test('a search that failed can be tried again, and offers nothing to save meanwhile', async () => {
  await open();
  await see(/^DD2027010010/);
  backend.faults.answer('/getOrder', refuse('服务器繁忙'));
  await search('丽水');
  await see('服务器繁忙');
  expect(screen.queryByText('保存')).toBeNull();
  await tap('点击刷新');
  await see(/^DD2027030021/);
  await tap('重置');
  await see('已选订单总数 0');
});

test('typed numbers bring their orders, each line once, and say which is unknown', async () => {
  const urls = await enterAfterSale('u1');
  await startApp({
    as: 'u1',
    at: 'AfterSaleAddOld',
    params: { urls, doortype: 1, userInfo: { token: '', urls } },
  });
  const typeNumbers = async (...numbers: string[]) => {
    await tap('手动填写');
    for (const [index, number] of numbers.entries()) {
      if (index) await tapLabel('添加');
      await type('请输入订单号..', number);
    }
    await tap('确定');
  };
  await typeNumbers('DD2027010010', ' DD2027020011 ');
  await see('DD2027020011');
  backend.faults.answer('/getOrder', refuse('查询超时'));
  await typeNumbers('DD2027030012');
  await see('查询超时');
  await typeNumbers('DD2027010010', 'DD&1');
  await see('未找到订单：DD&1');
  expect(screen.getAllByText(/^DD2027/).map(({ textContent }) => textContent)).toEqual([
    'DD2027010010',
    'DD2027020011',
  ]);
});
