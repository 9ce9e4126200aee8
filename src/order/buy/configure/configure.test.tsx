import { act, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import type { Routes } from '@/base/nav/routes';
import { refuse } from '../../../../backend/service';
import { fillAlbum } from '../../../../tests/album';
import { pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../../tests/app';
import { backend, loseReplyTo, replyWith, requests } from '../../../../tests/backend';
import { orderUrls, sentTo } from '../../../../tests/orderSystem';

jest.mock('expo-image-picker');

type Params = Partial<Routes['selfHelpOrder']>;

const open = async (params: Params = {}) => {
  await startApp({ as: 'u2', at: 'selfHelpOrder', params: { urls: await orderUrls('u2'), ...params } });
};

/** A door in the cart, opened to be changed. */
const row = { id: 'cart1', huase: '云境', guige: '2050*860', amount: '3', config_mode: 1 as const };
const change: Params = {
  editParam: true,
  code: 'editShopcar',
  setDefaultByEditData: true,
  base: '永康基地',
  door_type: 'M4',
  door_type_name: '木门',
  defaultData: row,
};

test.each<[string, Params, string[], unknown]>([
  ['a type of either kind', {}, ['常规订单', '特殊订单'], 1],
  ['a type without special orders', { door_type: 'M4' }, [], 1],
  ['a special door in the cart', { ...change, defaultData: { ...row, config_mode: '2' } }, [], 2],
])('%s is offered as %p', async (_, params, tabs, config_mode) => {
  await open(params);
  await tap(params.editParam ? '确认修改' : '添加购物车');
  await waitFor(async () =>
    expect(await sentTo('cart_save')).toMatchObject([{ data: [{ config_mode, base: '永康基地' }] }]),
  );
  expect(screen.queryAllByText(/^(常规|特殊)订单$/).map(({ textContent }) => textContent)).toEqual(tabs);
});

test('a favourite waits for its price', async () => {
  await open({ door_type: 'M4' });
  const release = backend.faults.hold('product_getPrice');
  await tap('收藏');
  await see('添加中…');
  expect(await sentTo('collect_add')).toEqual([]);
  release(replyWith({ price: '1380.5' }));
  await see('收藏成功!');
  expect(await sentTo('collect_add')).toMatchObject([{ data: { oeb13: 1380.5, door_type: 'M4' } }]);
});

test('a price that could not be had is asked for once more', async () => {
  backend.faults.answer('product_getPrice', refuse('价格服务繁忙'));
  await open({ door_type: 'M4' });
  await see('价格服务繁忙');
  await tap('收藏');
  await see('收藏成功!');
  expect(await sentTo('collect_add')).toMatchObject([{ data: { oeb13: 1150 } }]);
});

test('without a price nothing is stored and nothing bought', async () => {
  backend.faults.answer('product_getPrice', refuse('价格服务繁忙'));
  await open({ door_type: 'M4' });
  for (const action of ['收藏', '立即购买']) {
    await seeNot('价格服务繁忙');
    backend.faults.answer('product_getPrice', refuse('价格服务繁忙'));
    await tap(action);
    await see('价格服务繁忙');
  }
  expect(await sentTo('collect_add')).toEqual([]);
  expect(nav.current()).toBe('selfHelpOrder');
});

test.each([
  ['as it was put together', false],
  ['also while it does not show', true],
])('at another base the door stays %s', async (_, isHidden) => {
  await open({ door_type: 'M9' });
  // The special order behind the regular one offers the same grades.
  await tap('豪华', 0);
  if (isHidden) {
    await tap('特殊订单');
    await tap('取消');
  }
  await tap('永康基地');
  await tap('成都基地');
  await waitFor(async () =>
    expect((await sentTo('product_getPrice')).at(-1)).toMatchObject({ data: { base: '成都基地' } }),
  );
  if (isHidden) await tap('常规订单');
  await tap('添加购物车');
  await see('添加成功');
  expect(await sentTo('cart_save')).toMatchObject([{ data: [{ base: '成都基地', dang_ci: '豪华' }] }]);
});

test.each([
  ['at once', undefined],
  ['after a question', refuse('该规格交期较长', -3)],
])('a cart row saved %s', async (_, question) => {
  const refreshCallback = jest.fn();
  await open({ ...change, refreshCallback });
  if (question) backend.faults.answer('cart_save', question);
  await tap('确认修改');
  if (question) {
    await see('修改购物车属性失败');
    await tap('继续修改');
  }
  await see('修改成功');
  expect((await sentTo('cart_save')).at(-1)).toMatchObject({ data: [{ ...row, id: 'cart1' }] });
  await waitFor(() => expect(refreshCallback).toHaveBeenCalledTimes(1));
  // Whoever was asked sees once more what he agreed to.
  if (question) await see('确认修改');
  else await seeNot('确认修改');
});

test.each([
  ['十五个字的说明只是轻轻一提而已', false],
  ['十六个字的说明要等用户看完才会关', true],
])('the refusal "%s" must be closed: %p', async (text, isDialog) => {
  await open({ door_type: 'M4' });
  backend.faults.answer('cart_save', refuse(text));
  await tap('添加购物车');
  await see(text);
  expect(Boolean(screen.queryByText('提示'))).toBe(isDialog);
});

test('a door that may have arrived in the cart counts there', async () => {
  await open({ door_type: 'M4' });
  await see('品类 3');
  loseReplyTo('/cart_save');
  await tap('添加购物车');
  await see('品类 4');
});

test('the picks of a regular order can be carried over to a special one', async () => {
  await open();
  await see('立即购买');
  await tap('特殊订单');
  expect(screen.queryByText(/^是否将常规订单/)).toBeNull();
  await tap('常规订单');
  await act(async () => void screen.getAllByText('暗铰链')[0]!.click());
  await tap('特殊订单');
  await see('是否将常规订单的已选属性设置为特殊订单的默认值？');
  await tap('确定');
  await tap('添加购物车');
  await see('添加成功');
  expect(await sentTo('cart_save')).toMatchObject([{ data: [{ config_mode: 2, jiaolian: '暗铰链' }] }]);
});

test('a door that is still changing is carried over once it has changed', async () => {
  await open();
  await see('立即购买');
  const release = backend.faults.hold('product_queryConfigAttri');
  await act(async () => void screen.getAllByText('对开门')[0]!.click());
  await tap('特殊订单');
  expect(screen.queryByText(/^是否将常规订单/)).toBeNull();
  release();
  await see(/^是否将常规订单/);
  await tap('确定');
  await tap('添加购物车');
  await see('添加成功');
  expect(await sentTo('cart_save')).toMatchObject([{ data: [{ menshan: '对开门', chuanghua: '铁艺01' }] }]);
});

test('a line of an order keeps its number and its prices', async () => {
  const push = jest.spyOn(nav, 'openModule');
  const oeaInfo = { oea01: 'DD1', base: '永康基地', door_type: 'M4' };
  const line = { ...row, oeb03: 2, ywy_endprice: '1200', sales_price: '1500' };
  await open({ ...change, code: 'edit', fromPage: 'orderState', hasOeb03: true, oeaInfo, defaultData: line });
  await see('确认修改');
  push.mockReturnValue();
  await tap('确认修改');
  await waitFor(() => expect(push).toHaveBeenLastCalledWith('selfHelpFirmOrder', expect.anything()));
  const { id: _, ...kept } = line;
  expect(push.mock.lastCall![1]).toMatchObject({
    code: 'edit',
    fromPage: 'orderState',
    oeaInfo,
    orderData: [kept],
  });
  expect(requests.some(({ url }) => url.includes('cart_getShopCart'))).toBe(false);
  push.mockRestore();
});

test('the back key ends the upload of a drawing, and the door stays', async () => {
  backend.faults.hold('/file/upload');
  await open({ door_type: 'M4' });
  await fillAlbum('图纸.jpg');
  await tapLabel('上传图纸');
  await see('上传中');
  await pressBack();
  await seeNot('上传中');
  expect(nav.current()).toBe('selfHelpOrder');
});

test('what is typed beside several picks goes along without another tap', async () => {
  const several = { class_id: '187', order_column_name: 'peijian', class_name: '配件', multil_check: 1 };
  backend.faults.answer('product_getConfigClass', replyWith([{ ...several, is_input: 1, is_required: 0 }]));
  backend.faults.answer('product_queryConfigAttri', replyWith({ data: [{ attri_name: '猫眼' }] }));
  await open({ door_type: 'M4' });
  const input = await screen.findByPlaceholderText('手动输入配件');
  await act(async () => input.focus());
  await type('手动输入配件', '加长锁舌');
  await tap('添加购物车');
  await waitFor(async () =>
    expect(await sentTo('cart_save')).toMatchObject([{ data: [{ peijian: '猫眼+加长锁舌' }] }]),
  );
});
