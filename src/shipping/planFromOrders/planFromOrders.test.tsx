import { screen, waitFor } from '@testing-library/react';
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
import { backend, bodiesTo, callsTo, loseReplyTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import { FittingPlanCache } from '../fittings/FittingPlanCache';

const open = async () => {
  const urls = await enter('order', '/shipping', 'u1');
  await startApp({ as: 'u1', at: 'addFahuoPlan', params: { urls } });
  await see(steel);
};

/** How much of these is picked. */
const marks = (mark: 'true' | 'mixed' | 'false', ...names: string[]) =>
  waitFor(() =>
    expect(names.map((name) => screen.getByLabelText(`选择${name}`).getAttribute('aria-checked'))).toEqual(
      names.map(() => mark),
    ),
  );

const fittings = () => screen.getByLabelText('配件').textContent;

const addFittings = async () => {
  const lock = { proBaseObj: { value: '永康基地', label: '永康基地' }, deliveryTypeName: '锁具', numbers: 2 };
  await new FittingPlanCache().updateData('doorOrderAdd', '', [{ ...lock, deliveryBaseDataName: '天地锁' }]);
  await tapLabel('配件');
  await tap('确认提交');
  await waitFor(() => expect(fittings()).toMatch('数量2'));
};

const setPrice = async (price: string) => {
  await tapLabel('修改结算价', 0);
  await type('请输入结算价', price);
  await tap('确定');
};

/** Its doors are single ones. */
const steel = 'DD2027030122';
/** Each of its three doors is a kit of two parts. */
const wooden = 'DD2027030123';
const kit = 'GD240230';

test('a closed order is picked with all its lines, and can lose one part of a kit', async () => {
  await open();
  await tapLabel(`选择${wooden}`);
  await see('数量:14');
  await tap(wooden);
  const last = 'GD240232';
  await marks('true', wooden, last);
  expect(callsTo('/queryOrderDetail')).toHaveLength(1);

  await tap(/^展开部件/);
  await tapLabel(`选择${last}-1`);
  await marks('mixed', wooden, last);
  await marks('false', `${last}-1`);
  await see('数量:12');
  for (const name of [last, last]) await tapLabel(`选择${name}`);
  await see('数量:10');
});

test('a new price reaches the parts of a kit before it is picked, and is still tested after a reload', async () => {
  await open();
  await tap(wooden);
  await see(/GD240230/);
  backend.faults.answer('/woodenDoorPrice', refuse('没有权限'));
  await setPrice('900');
  await see('价格修改失败：没有权限');
  await setPrice('1000');
  await see('￥1000');
  await tapLabel(`选择${kit}`);
  await see('￥4000');

  await tapLabel('搜索');
  await marks('mixed', wooden);
  await tap(wooden);
  await marks('true', kit);
  for (const name of [kit, kit]) await tapLabel(`选择${name}`);
  await tap('提交');
  await see('价格校验提示');
  expect(await bodiesTo('/validatePrice')).toEqual([
    [expect.objectContaining({ oebLot: `${kit}-1`, settlementPrice: 700 }), expect.anything()],
  ]);
});

test('"全选" takes in the later pages, and takes all of them out again', async () => {
  const orders = ordersOf(backend.world);
  const finished = orders.find(({ oea01 }) => oea01 === steel)!;
  for (let number = 0; number < 20; number += 1) {
    const lines = finished.lines.map((line) => ({ ...line, oeb_lot: `GD3${number}${line.oeb03}` }));
    orders.push({ ...finished, oea01: `DD30${number}`, state: '9', lines });
  }
  await open();
  await tap('全选');
  const count = await see(/^数量:[1-9]/);
  const before = count.textContent;
  await scrollToEnd();
  await waitFor(() => expect(count.textContent).not.toBe(before));
  const [page, later] = await bodiesTo('/queryOrderDetail');
  expect([page.oeas.length, later.oeas.length > 5]).toEqual([20, true]);
  await tap('全选');
  await see('数量:0');
});

test('orders and lines that do not come can be asked for again, and look like no others', async () => {
  backend.faults.answer('/queryOrderList', refuse('系统维护中'));
  const opened = open();
  await see('系统维护中');
  expect(screen.queryByText(/余额/)).toBeNull();
  await tap('点击刷新');
  await opened;
  backend.faults.answer('/queryOrderDetail', refuse('服务器繁忙'));
  await tapLabel(`选择${steel}`);
  await see('服务器繁忙');
  await marks('false', steel);
  await tap('提交');
  await see('请选择产品');
  await tap(steel);
  await see(/GD240220/);
  await tap(steel);
  await seeNot(/GD240220/);
});

test('what went into a plan whose answer was lost is no longer picked, nor are its fittings', async () => {
  await open();
  await addFittings();
  await tapLabel(`选择${steel}`);
  await tapLabel('选择DD2027030124');
  await see('数量:6');
  await tap('提交');
  await tap('发货车辆');
  await tap('9.6米高栏');
  loseReplyTo('/savePlan');
  await tap('确定');
  await see(/网络中断/);
  await pressBack();
  await tap('确定');
  await see('数量:0');
  expect(fittings()).toMatch('数量0');
});

test('after a lost answer the rest of an order is planned only after a question that names the fittings', async () => {
  await open();
  await addFittings();
  await tapLabel(`选择${steel}`);
  await tap(steel);
  await tapLabel('减', 0);
  const save = async () => {
    await tap('提交');
    await tap('发货车辆');
    await tap('9.6米高栏');
    await press('确定');
  };
  loseReplyTo('/savePlan');
  await save();
  await see(/网络中断/);
  await pressBack();
  await tap('确定');
  await see('数量:1');
  await save();
  await see(/仍要连同配件提交吗/);
  expect(callsTo('/savePlan')).toHaveLength(1);
});
