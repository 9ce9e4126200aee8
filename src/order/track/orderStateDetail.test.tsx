import { screen, waitFor } from '@testing-library/react';
import { ordersOf } from '../../../backend/order/orders';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, replyWith, requests } from '../../../tests/backend';
import { orderUrls, sentTo } from '../../../tests/orderSystem';
import type { OrderHeader, OrderLine } from '../records';

/** The first line of the first order of a state. */
const open = async (as: 'u1' | 'u2', state: string, line: Partial<OrderLine> = {}, head: object = {}) => {
  const { lines, ...header } = ordersOf(backend.world).find((order) => order.state === state)!;
  await startApp({
    as,
    at: 'orderStateDetail',
    params: {
      urls: await orderUrls(as),
      roleType: as === 'u1' ? 'in' : 'out',
      data: { ...lines[0]!, ...line },
      oeaInfo: { ...header, ...head } as OrderHeader,
      listDataLength: 1,
    },
  });
  await see('项次详情');
};

const buttons = () =>
  screen
    .getByText(/^项次:/)
    .parentElement!.querySelectorAll('button')
    .values()
    .map(({ textContent }) => textContent!.replace(/[\ue000-\uf8ff]/g, ''))
    .toArray()
    .join();

test.each([
  ['u1', {}, '添加购物车,再次下单,收藏'],
  ['u2', {}, '收藏,添加购物车,再次下单'],
  ['u1', { delete_flag: 1 }, '删除,收藏'],
  ['u2', { modify_flag: '1', delete_flag: 0 }, '收藏,编辑'],
] as const)('to %s a line with %p offers %s', async (as, flags, expected) => {
  await open(as, '4', { material_condition: '2', ...flags });
  expect(buttons()).toBe(expected);
});

test('a line goes into the cart as its door type wants it, after a question of the service', async () => {
  await open('u2', '4', { config_mode: 1, remark: '门框加高 20' }, { door_type: 'M9' });
  backend.faults.answer(
    '/product_getDoorType',
    replyWith([{ door_type: 'M9', name: '装甲门', hidespecial: '2' }]),
  );
  backend.faults.answer('/cart_save', refuse('该花色即将停产', -3));
  backend.faults.answer('/cart_save', refuse('库存不足'));
  await tap('添加购物车');
  await see('该花色即将停产');
  await tap('继续添加');
  await see('库存不足');
  const [first, second] = await sentTo('cart_save');
  expect(first.data).toEqual([expect.objectContaining({ base: '永康基地', door_type: 'M9' })]);
  expect(second).toEqual(first);
});

test('a dealer sees how far the production of his line is, or why he does not', async () => {
  backend.faults.answer('/gongdan_process', refuse('工单系统维护中'));
  await open('u2', '4');
  await see('工单系统维护中');
  await tap('点击刷新');
  const process = (await see('总装')).parentElement!;
  expect(process.textContent).toMatch(/差缺预计完成时间：\d/);
});

test('the staff does without it', async () => {
  await open('u1', '4');
  await seeNot('工单进度');
  await waitFor(() => expect(requests.some(({ url }) => url.includes('remark_classids'))).toBe(true));
  expect(requests.some(({ url }) => url.includes('gongdan_process'))).toBe(false);
});

test('a failed audit is explained even where nobody handles the order', async () => {
  await open('u2', '9', { qxremarks: '门框与洞口尺寸不符' }, { handlerinfo: null });
  await see('门框与洞口尺寸不符');
  await see('经手人:无');
});
