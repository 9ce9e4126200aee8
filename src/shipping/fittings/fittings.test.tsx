import { act, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, tapTwice, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import type { FittingLine, FittingPlanParams } from '../records';
import { FittingPlanCache } from './FittingPlanCache';

const lock: FittingLine = {
  proBaseObj: { value: '永康基地', label: '永康基地' },
  customerName: '余杭店',
  customerNo: 'K1',
  deliveryTypeName: '锁具',
  deliveryBaseDataName: '天地锁',
  used: '客户补件',
  numbers: 2,
  unitPrice: 9,
};

beforeEach(() => setStorage('uid', 'u1'));

const open = async (params: FittingPlanParams = {}) => {
  const urls = await enter('order', '/shipping', 'u1');
  await startApp({ as: 'u1', at: 'PeijianPlanAdd', params: { urls, ...params } });
  await see('配件类别');
};

const choose = async (hint: string, option: string) => {
  await tap(hint);
  await tap(option);
};

const compose = async () => {
  await choose('选择基地', '永康基地');
  await choose('请选择客户名称', '杭州余杭旗舰店');
  await choose('选择类别', '锁具');
  await choose('选择型号', '指纹锁 H7');
  await choose('选择用途', '客户补件');
  await tapLabel('加');
};

/** Gives the first day that is offered. */
const fillDelivery = async () => {
  await choose('订货部门', '宁波办事处');
  await type('请输入片区', ' 浙东 ');
  await tap('装货日期');
  const [first] = await screen.findAllByText(/^20\d\d-/);
  const day = first!.textContent!;
  await tap(day);
  await choose('发货车辆', '6.8米厢式');
  await tap('到付');
  return day;
};

const kept = (key: string) => new FittingPlanCache().queryDataByPlanNumber(key);

test('a list that was left comes back as it was, and is gone once its plan is submitted', async () => {
  await open();
  await compose();
  await tapTwice('添加');
  await see('01');
  expect(screen.queryByText('已添加相同配件！')).toBeNull();
  await tap('添加');
  await see('已添加相同配件！');
  await tapLabel('加');
  await waitFor(async () => expect(await kept('null')).toMatchObject([{ numbers: 2, unitPrice: '420.00' }]));
  await pressBack();
  await seeNot('配件类别');
  await act(async () => nav.openModule('PeijianPlanAdd', { urls: backend.world.urls('/shipping') }));
  await see('指纹锁 H7');

  await tap('确认提交');
  await screen.findByDisplayValue('13800000002');
  const day = await fillDelivery();
  const refusal = '该客户的信用额度不足，请先回款';
  backend.faults.answer('/submitPeijian', refuse(`${refusal}！`));
  await tap('提交');
  await see(`${refusal}！`);
  await tap('确定');
  await press('提交');
  await see('提交成功');
  await waitFor(() => expect(nav.current()).toBe('PeijianPlanAdd'));
  await seeNot('指纹锁 H7');
  expect(await kept('null')).toEqual([]);
  const [, sent] = await bodiesTo('/submitPeijian');
  expect(sent).toMatchObject({
    proBase: '永康基地',
    linkman: '杭州余杭旗舰店',
    city: '杭州市',
    orderDept: '宁波办事处',
    pianqu: '浙东',
    departureDate: day,
    trunkId: 2,
    deliveryWay: '到付',
    deliveryAddList: [{ deliveryBaseDataName: '指纹锁 H7', numbers: 2, proBase: '永康基地' }],
  });
});

test('a plan of fittings whose answer was lost is not made again without a question', async () => {
  const customerInfo = { customerName: '余杭店', telphone: '13900000001', province: '浙江省' };
  await new FittingPlanCache().updateData('null', '', [{ ...lock, customerInfo }]);
  await open();
  await tap('确认提交');
  await fillDelivery();
  loseReplyTo('/submitPeijian');
  await press('提交');
  await see(/网络中断/);
  await pressBack();
  await tap('确定');
  await see('天地锁');
  await pressBack();
  await seeNot('天地锁');
  await act(async () => nav.openModule('PeijianPlanAdd', { urls: backend.world.urls('/shipping') }));
  await see('天地锁');
  await tap('确认提交');
  await fillDelivery();
  await press('提交');
  await see(/没有收到答复/);
  expect(callsTo('/submitPeijian')).toHaveLength(1);
});

test('fittings of a saved plan are sent at once, to its base', async () => {
  await new FittingPlanCache().updateData('FH2027010100', '', [lock]);
  await open({ invoiceNum: 'FH2027010100', base: '成都基地' });
  await see('天地锁');
  await tap('成都基地');
  expect(screen.queryByText('天津基地')).toBeNull();
  backend.faults.answer('/submitPeijian', refuse('该计划单已审核'));
  await tap('确认提交');
  await see('该计划单已审核');
  await see('天地锁');
  await tap('确认提交');
  await see('提交成功');
  await seeNot('天地锁');
  expect(nav.current()).toBe('PeijianPlanAdd');
  expect(callsTo('/submitPeijian')).toHaveLength(2);
});

describe('the fittings of a plan of doors', () => {
  const forDoors = (callback: FittingPlanParams['callback'], defaultData = [lock]) =>
    open({ fromPage: 'doorOrderAdd', defaultData, callback });

  test('are its own, whatever was left of another plan', async () => {
    await new FittingPlanCache().updateData('null', '', [{ ...lock, deliveryBaseDataName: '明铰链' }]);
    const callback = jest.fn();
    await forDoors(callback);
    await see('天地锁');
    expect(screen.queryByText('明铰链')).toBeNull();
    await tap('确认提交');
    await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
    expect(callback.mock.calls[0][0]).toMatchObject({
      totalClass: 1,
      totalNum: 2,
      data: { proBase: '永康基地', deliveryAddList: [{ deliveryBaseDataName: '天地锁' }] },
    });
    expect(await kept('null')).toHaveLength(1);
    expect(callsTo('/submitPeijian')).toEqual([]);
  });

  test('can all be taken out again, each by its own tap', async () => {
    const callback = jest.fn();
    await forDoors(callback, [{ ...lock, used: '售后维修' }, lock]);
    await tapTwice('删除');
    await see('售后维修');
    await tap('删除');
    await tap('确认提交');
    await waitFor(() => expect(callback).toHaveBeenCalledWith(undefined));
  });
});

test('what is no longer offered must be changed first', async () => {
  await new FittingPlanCache().updateData('null', '', [{ ...lock, deliveryTypeName: '老锁' }]);
  await open();
  await see(/请修改后再提交！/);
  await tap('确定');
  await tap('确认提交');
  expect((await see(/已匹配失效/)).textContent).toBe('配件:"老锁"已匹配失效\n请修改后再提交！');
  expect(nav.current()).toBe('PeijianPlanAdd');
});

test('fittings of a saved plan that may have been sent are still in doubt when he comes back', async () => {
  const plan = { invoiceNum: 'FH2027010100', base: '成都基地' };
  await new FittingPlanCache().updateData(plan.invoiceNum, '', [lock]);
  await open(plan);
  await see('天地锁');
  loseReplyTo('/submitPeijian');
  await tap('确认提交');
  await see(/网络中断/);
  await pressBack();
  await seeNot('天地锁');
  await act(async () => nav.push('PeijianPlanAdd', { urls: backend.world.urls('/shipping'), ...plan }));
  await see('天地锁');
  await tap('确认提交');
  await see(/没有收到答复/);
  expect(callsTo('/submitPeijian')).toHaveLength(1);
});
