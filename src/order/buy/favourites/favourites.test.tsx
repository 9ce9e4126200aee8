import { screen, waitFor } from '@testing-library/react';
import {
  lookAround,
  press,
  pressBack,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  type,
} from '../../../../tests/app';
import { callsTo, loseReplyTo } from '../../../../tests/backend';
import { orderUrls, sentTo } from '../../../../tests/orderSystem';

/** Of the fourth one. */
const title = '欧式浮雕 2050*860';

const openFavourites = async () => {
  await startApp({
    as: 'u2',
    at: 'favoriteList',
    params: { urls: await orderUrls('u2'), code: 'favorite' },
  });
  await see(title);
};

const lists = (place: 1 | 2) => callsTo(`collect_list/type/${place}/`);
const pieces = () => screen.getByText(/^总数量:/).textContent;

test('what is wanted of a favourite outlives what is done to others', async () => {
  await openFavourites();
  await tapLabel('加', 0);
  await tapLabel('加', 0);
  await tap('置顶', 2);
  await see('置顶成功！');
  await see('取消置顶');
  expect(pieces()).toBe('总数量:2');
  await tapLabel('删除', 0);
  await see('确定将选中的产品放入回收站？');
  await tap('确定');
  await see('删除成功');
  await seeNot('取消置顶');
  expect(pieces()).toBe('总数量:2');
  expect(await sentTo('collect_top')).toEqual([{ data: { id: 'favourite3', is_top: 1 } }]);
});

test('a favourite goes into the cart as a new product, without what made it a favourite', async () => {
  await openFavourites();
  await tap('添加购物车', 0);
  await see('请设置调整产品数量');
  await tapLabel('加', 0);
  await tap('添加购物车', 0);
  await see('添加成功');
  const [{ data }] = await sentTo('cart_save');
  expect(data).toEqual([expect.objectContaining({ amount: '1', remark: null, huase: '锦绣前程' })]);
  expect(data[0]).not.toHaveProperty('id');
  expect(data[0]).not.toHaveProperty('collect_name');
  expect(pieces()).toBe('总数量:0');
});

test('a new title shows in the list as well', async () => {
  await openFavourites();
  await tap(title);
  await tap('编辑标题');
  await type('请输入标题……', ' ');
  await tap('确认');
  await see('请输入标题');
  await seeNot('请输入标题');
  await type('请输入标题……', '王先生 入户门');
  await tap('确认');
  await see('修改成功');
  expect(await sentTo('collect_update')).toEqual([
    { data: { id: 'favourite4', favRemark: '王先生 入户门' } },
  ]);
  await pressBack();
  await seeNot('编辑标题');
  await see('王先生 入户门');
});

test('what leaves the recycle bin is among the favourites again', async () => {
  await openFavourites();
  lookAround();
  await tap('回收站');
  await see('极简拉丝 2050*960');
  await tap('还原');
  await see('确定还原选中的产品？');
  await tap('确定');
  await see('还原成功');
  await waitFor(() => expect(lists(1)).toHaveLength(2));
  expect(lists(2)).toHaveLength(2);
  await pressBack();
  await see('极简拉丝 2050*960');
});

test('the favourites do not show the cart: after a lost answer nothing goes there again unasked', async () => {
  await openFavourites();
  const add = async () => {
    await tapLabel('加', 0);
    await tap('添加购物车', 0);
  };
  loseReplyTo('cart_save');
  await add();
  await see(/网络中断/);
  await waitFor(() => expect(lists(1)).toHaveLength(2));
  await seeNot(/网络中断/);
  // The list has loaded again by itself.
  expect(pieces()).toBe('总数量:1');
  await add();
  await see(/没有收到答复/);
  expect(callsTo('cart_save')).toHaveLength(1);
});

const orderAlone = async () => {
  await tap('下单', 0);
  await tap('立即购买');
};

test.each([
  ['together with others', () => tap('下单'), () => {}],
  ['alone', orderAlone, pressBack],
])('who goes back after a lost answer is asked before he orders again %s', async (_, toOrder, toList) => {
  await openFavourites();
  const order = async () => {
    await tapLabel('加', 0);
    await toOrder();
    await tap('请选择收货地址');
    await tap(/^浙江省/);
    await tap('次客户');
    await tap('余杭临平店');
    await tap('提交订单');
  };
  loseReplyTo('order_createOrder');
  await order();
  await see(/网络中断/);
  await pressBack();
  await tap('确定');
  await seeNot('次客户');
  await toList();
  await order();
  await see(/没有收到答复/);
  expect(callsTo('order_createOrder')).toHaveLength(1);
});

test('a dealer orders one favourite, then two together, to an address that he corrects on the way', async () => {
  await openFavourites();
  await tapLabel('加', 0);
  for (const row of [1, 1, 2]) await tapLabel('加', row);
  expect(pieces()).toBe('总数量:4');
  await tap('下单', 0);
  await tap('立即购买');
  await tap('请选择收货地址');
  await tap(/^浙江省/);
  await tap(/^浙江省/);
  await tapLabel('编辑', 1);
  await type('详细地址', '启明路 900 号');
  await press('保存');
  await see('操作成功');
  await pressBack();
  await see(/启明路 900 号$/);
  const submit = async () => {
    await tap('次客户');
    await tap('余杭临平店');
    await tap('提交订单');
    await see('下单成功');
    await seeNot('次客户');
  };
  await submit();
  // What was ordered does not go out with the next ones.
  expect(pieces()).toBe('总数量:3');

  await tap('下单');
  await tap('请选择收货地址');
  await tap(/启明路 900 号$/);
  await submit();
  await waitFor(() => expect(pieces()).toBe('总数量:0'));
  const orders = (await sentTo('order_createOrder')).map(({ data }) => [
    data.order_info.delivery_address_id,
    data.order_product.map(({ huase, amount }: Record<string, string>) => `${huase} ${amount}`),
  ]);
  expect(orders).toEqual([
    [2, ['锦绣前程 1']],
    [2, ['云境 2', '福满堂 1']],
  ]);
});
