import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import type { Routes } from '@/base/nav/routes';
import { refuse } from '../../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../../tests/app';
import { backend, replyWith, requests } from '../../../../tests/backend';
import { orderUrls, sentTo } from '../../../../tests/orderSystem';
import { shorten } from '../../../../tests/shorten';

const open = async (params: Partial<Routes['shopCart']> = {}) => {
  await startApp({ as: 'u2', at: 'shopCart', params: { urls: await orderUrls('u2'), ...params } });
  await screen.findAllByLabelText('加');
};

/** What followed the name of a call in its address, without the token. */
const calls = (name: string) =>
  requests.flatMap(({ url }) => url.split(`/${name}/`)[1]?.replace(/\/?token.*/, '') ?? []);

const totals = () => screen.getAllByText(/^(品类|总数量|预算价):/).map(({ textContent }) => textContent);

/** The cart holds doors at 10.15 each; the second has no price yet. */
const cartOf = (...amounts: unknown[]) =>
  backend.faults.answer(
    'cart_getShopCart',
    replyWith({
      data: amounts.map((amount, index) => ({
        id: index + 1,
        amount,
        uint_price: index === 1 ? '待定' : '10.15',
      })),
      total: amounts.length,
    }),
  );

test('ticks stay with their rows through further pages and deletions', async () => {
  const delectCallback = jest.fn();
  await open({ delectCallback });
  await tap('全选');
  await waitFor(() => expect(totals()[0]).toBe('品类:10'));
  const [, ...ticked] = totals();
  const isAll = () => screen.getByText('全选').closest('[role]')!.getAttribute('aria-checked');
  expect(isAll()).toBe('true');
  await scrollToEnd();
  await waitFor(() => expect(isAll()).toBe('false'));
  expect(totals()).toEqual(['品类:10', ...ticked]);

  await tapLabel('删除', 0);
  await see('确定删除该产品？');
  await tap('确定');
  await see('删除成功');
  await waitFor(() => expect(totals()[0]).toBe('品类:9'));
  expect(await sentTo('cart_delete')).toEqual([{ data: ['cart1'] }]);
  expect(calls('cart_getShopCart').at(-1)).toMatch(/\/page\/1\/pageSize\/20$/);
  expect(delectCallback).toHaveBeenCalledTimes(1);
});

test('only whole pieces and known prices count', async () => {
  cartOf('3.00', 2, 0, null, '0.5');
  await open();
  await tap('全选');
  await waitFor(() => expect(totals()).toEqual(['品类:3', '总数量:5', '预算价:￥30.45']));
  expect(screen.getAllByText(/^共计/).map(({ textContent }) => textContent)).toEqual([
    '共计:￥30.45',
    '共计:￥',
    '共计:￥',
    '共计:￥',
    '共计:￥5.075',
  ]);
});

test('a product that comes once more with the next page counts once', async () => {
  const answer = (ids: number[]) => {
    const data = ids.map((id) => ({ id, amount: 1, uint_price: '10' }));
    backend.faults.answer('cart_getShopCart', replyWith({ data, total: 12 }));
  };
  answer([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  answer([10, 11]);
  await open();
  await scrollToEnd();
  await waitFor(() => expect(calls('cart_getShopCart')).toHaveLength(2));
  await tap('全选');
  await waitFor(() => expect(totals()).toEqual(['品类:11', '总数量:11', '预算价:￥110.00']));
});

test.each([
  ['12', '取消', [], '4'],
  ['12', '确定', ['id/1/amount/12'], '12'],
  ['', '确定', ['id/1/amount/1'], '1'],
  ['-3', '确定', ['id/1/amount/1'], '1'],
  ['2樘', '确定', ['id/1/amount/2'], '2'],
  ['2.0', '确定', ['id/1/amount/2'], '2'],
])('a quantity typed as "%s" and left with %s', async (typed, button, sent, shown) => {
  cartOf(4);
  await open();
  // Whatever the service says, the user sees the quantity that he will order.
  backend.faults.answer('cart_updateAmount', refuse('库存服务繁忙'));
  await tap('4');
  const input = await screen.findByDisplayValue('4');
  await act(async () => void fireEvent.change(input, { target: { value: typed } }));
  await tap(button);
  if (sent.length) await see('库存服务繁忙');
  await seeNot('修改购买数量');
  expect(calls('cart_updateAmount')).toEqual(sent);
  // The home lies below the cart, and numbers stand there too.
  const quantity = screen.getByLabelText('加').previousElementSibling;
  await waitFor(() => expect(quantity?.textContent).toBe(shown));
});

test('half a door is not rounded, but refused', async () => {
  cartOf(4);
  await open();
  await tap('4');
  const input = await screen.findByDisplayValue('4');
  await act(async () => void fireEvent.change(input, { target: { value: '1.5' } }));
  await tap('确定');
  await see('数量请输入整数！');
  expect(calls('cart_updateAmount')).toEqual([]);
  expect(screen.getByText('修改购买数量')).toBeTruthy();
});

test('what is bought loses its tick, and the cart comes anew once it was ordered', async () => {
  const push = jest.spyOn(nav, 'openModule');
  await open();
  await tap('确认购买');
  await see('请选择需要的购买的产品');
  await tapLabel('选择', 1);
  push.mockReturnValue();
  await tap('确认购买');
  await waitFor(() => expect(push).toHaveBeenLastCalledWith('selfHelpFirmOrder', expect.anything()));
  const { orderData, oeaInfo, reBack } = push.mock.lastCall![1] as Routes['selfHelpFirmOrder'];
  push.mockRestore();
  expect(orderData).toMatchObject([{ id: 'cart2', amount: '2', huase: '云境' }]);
  expect(oeaInfo).toEqual({ base: '永康基地', door_type: 'M7' });
  expect(totals()[0]).toBe('品类:0');
  await act(async () => reBack!(0));
  expect(calls('cart_getShopCart')).toHaveLength(1);
  await act(async () => reBack!(1));
  await waitFor(() => expect(calls('cart_getShopCart')).toHaveLength(2));
});

test('the remark of a door goes into its order as the options that it was made of', async () => {
  const push = jest.spyOn(nav, 'openModule');
  await open({ door_type: 'M9', base: '成都基地' });
  await tapLabel('选择', 1);
  push.mockReturnValue();
  await tap('确认购买');
  await waitFor(() => expect(push).toHaveBeenLastCalledWith('selfHelpFirmOrder', expect.anything()));
  const { orderData } = push.mock.lastCall![1] as Routes['selfHelpFirmOrder'];
  push.mockRestore();
  expect(orderData![0]!.remarkSelData).toMatchObject([
    { attri_name: '门框加高 20', inputText: '' },
    { attri_name: '包装要求', inputText: '加木架' },
  ]);
});

test('another base brings every page that was looked at anew, the same base none', async () => {
  await open({ door_type: 'M9', base: '成都基地' });
  await tap('防盗门');
  await waitFor(() => expect(calls('cart_getShopCart')).toHaveLength(2));
  for (const base of ['永康基地', '天津基地']) {
    await tapLabel(/^基地/, 0);
    await tap(base);
  }
  await waitFor(() => expect(calls('cart_getShopCart')).toHaveLength(4));
  const asked = calls('cart_getShopCart').map((call) => decodeURIComponent(call).split('/page')[0]);
  expect(asked.slice(0, 2)).toEqual(['doorType/M9/base/成都基地', 'doorType/M7/base/永康基地']);
  expect(asked.slice(2).sort()).toEqual(['doorType/M7/base/天津基地', 'doorType/M9/base/成都基地']);
});

test('until the doors of another base are there nobody orders those of the last one', async () => {
  await open();
  const restore = shorten(20_000, 100);
  const release = backend.faults.hold('cart_getShopCart');
  await tapLabel(/^基地/, 0);
  await tap('天津基地');
  await act(() => new Promise((done) => setTimeout(done, 300)));
  await see('加载中');
  release();
  await seeNot('加载中');
  restore();
});

test('a search travels whole, and typing alone does not search', async () => {
  await open();
  await type('请输入搜索关键词', '云境/2050&860');
  expect(calls('cart_getShopCart')).toHaveLength(1);
  await tapLabel('搜索', 0);
  await see('暂无数据');
  expect(calls('cart_getShopCart').at(-1)).toMatch(/searchString\/%E4%BA%91%E5%A2%83%2F2050%26860$/);
});

test('a recommended door is bought from its details, once it has a quantity', async () => {
  await open({ code: 'tuijian' });
  await tap('表面方式：');
  await see('门板厚度');
  await tap('添加购物车');
  await see('请设置调整产品数量');
  await tapLabel('加', -1);
  await tap('添加购物车');
  await see('添加成功');
  expect(await sentTo('cart_save')).toMatchObject([{ data: [{ amount: '1', remark: '' }] }]);
  // What lies in the cart is wanted no more.
  expect(screen.getByText(/^总数量:/).textContent).toBe('总数量:0');
});
