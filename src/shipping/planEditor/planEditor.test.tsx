import { screen, waitFor } from '@testing-library/react';
import { plansOf, type DemoPlan } from '../../../backend/shipping/plans';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import { joinsBase } from '../kit/planChecks';
import type { Vehicle } from '../kit/vehicles';
import type { PlanDraft, PlanLine } from '../records';
import { getMatchingDegree } from './matchingDegree';
import { fromBidInfo, fromSaved, headerOf, toSaved, type BidInfo } from './planForm';
import { withCustomer } from './unloading';

const order = { orderNo: 'DD2027030122', baseName: '永康基地' };
const line: PlanLine = {
  ...order,
  orderItem: 1,
  oebLot: 'GD240220',
  deliveryNumber: 2,
  availableDeliveryNumber: 2,
  unitCube: 0.18,
  originPrice: 1340,
  settlementPrice: 1340,
};

const edit = async (draft: PlanDraft) => {
  const urls = await enter('order', '/shipping', 'u1');
  await startApp({ as: 'u1', at: 'editFahuoPlan', params: { urls, ...draft } });
};

const begin = (draft: PlanDraft = {}) =>
  edit({ pagetype: 'add', oeas: [order], submitData: [line], ...draft });

/** A saved plan with this about it. */
async function resume(fields: Partial<DemoPlan>) {
  const plan = plansOf(backend.world)[0]!;
  Object.assign(plan, fields);
  await edit({ rowId: plan.jhdId });
  await see('装货信息');
}

const save = () => press('确定');

const inputs = (placeholder: string) => screen.getAllByPlaceholderText<HTMLInputElement>(placeholder);

test('orders of two bases make no plan, and nothing is asked', async () => {
  await begin({ oeas: [order, { orderNo: 'DD1', baseName: '成都基地' }] });
  await see('不同基地无法制作在同一张计划单中！');
  await tap('确定');
  await seeNot('填写发货计划单');
  expect(callsTo('/shipping/')).toEqual([]);
});

test('a new plan tells what is missing, survives a refusal, and is saved once', async () => {
  const callback = jest.fn();
  await begin({ callback, fittingRemarkAsk: '整车不配配件', isFitting: 0 });
  await see('杭州余杭旗舰店');
  await tap('确定');
  await waitFor(() => expect(screen.getAllByText('请选择发货车辆')).toHaveLength(2));
  await tap('发货车辆');
  await tap('9.6米高栏');
  await type('输入计划单备注信息', "O'Neil & 王");
  backend.faults.answer('/savePlan', refuse('服务器繁忙'));
  await save();
  await see('服务器繁忙');
  expect(callback).not.toHaveBeenCalled();

  await save();
  await see('提交成功');
  await seeNot('装货信息');
  expect(callback).toHaveBeenCalledTimes(1);
  expect((await bodiesTo('/savePlan'))[1]).toMatchObject({
    customerName: '杭州余杭旗舰店',
    trunkType: '9.6米高栏',
    jhdRemark: "O'Neil & 王",
    fittingRemarkAsk: '整车不配配件',
    address: [{ linkman: '陈国强', street: '文一西路 998 号' }],
    detailsList: [{ oebLot: line.oebLot, deliveryNumber: 2, availableDeliveryNumber: 2 }],
  });
  expect(plansOf(backend.world)[0]).toMatchObject({ jhdRemark: "O'Neil & 王", totalAmount: 2 });
});

test('stock that belongs to nobody gets a customer, and goes to him', async () => {
  backend.faults.answer('/getPreConfirmBidInfo', refuse('暂无报价信息'));
  await begin({ fromPage: 'jidiPlan' });
  await see('暂无报价信息');
  await tap('请选择客户');
  await tap('宁波鄞州恒泰门业');
  await see('恒泰江北分店');
  expect(inputs('输入客户姓名')[0]!.value).toBe('宁波鄞州恒泰门业');
  expect(await bodiesTo('/dropDownSecondCustomer')).toEqual([[2]]);

  // He was the wrong one. A further customer has no say in where the goods go.
  await type('输入电话号码', '13912345678');
  await tap('宁波鄞州恒泰门业', 0);
  await tap('杭州余杭旗舰店');
  await tapLabel('添加');
  await tap('请选择客户');
  await tap('宁波鄞州恒泰门业');
  await tap('请选择发货车辆');
  await tap('9.6米高栏');
  await save();
  await see('提交成功');
  const [{ customerName, address }] = await bodiesTo('/savePlan');
  expect([customerName, address]).toEqual([
    '杭州余杭旗舰店/宁波鄞州恒泰门业',
    [expect.objectContaining({ linkman: '杭州余杭旗舰店', telphone: '13912345678', city: '杭州市' })],
  ]);
});

test.each([
  { status: 1, vehicle: true, customers: true, isOtherCar: '是' },
  { status: 1, vehicle: true, customers: true, isOtherCar: 1 },
  { status: '2', vehicle: false, customers: false, isOtherCar: 1 },
  { status: 6, vehicle: false, customers: true, isOtherCar: 1 },
])('what a saved plan lets change: $status', async ({ status, vehicle, customers, isOtherCar }) => {
  await resume({ status: status as number, loadDate: '2026-11-05', area: '浙江片区', isOtherCar });
  await see('2026-11-05');
  expect(screen.queryAllByPlaceholderText('输入车牌号')).toHaveLength(vehicle ? 1 : 0);
  expect(screen.queryAllByDisplayValue('浙江片区')).toHaveLength(customers ? 1 : 0);
  await save();
  await see('提交成功');
  const [saved] = await bodiesTo('/savePlan');
  expect(saved).toMatchObject({
    loadDate: '2026-11-05',
    licensePlate: '浙G52300',
    findCarRemark: '高栏车',
    isCarFollowing: '否',
  });
});

test('the ways of unloading make room for addresses and take none away', async () => {
  await resume({
    address: [1, 2, 3].map((n) => ({ linkman: `收货人${n}号`, telphone: '139', street: '路' })),
  });
  const names = () => inputs('输入客户姓名').map(({ value }) => value);
  await tap('一处卸货');
  expect(names()).toHaveLength(3);
  await tapLabel('删除');
  await tapLabel('删除');
  await tap('两处卸货');
  expect(names()).toEqual(['收货人1号', '']);
  await tap('添加收货人');
  await see('请先将当前收货人的信息补充完整');
  await tapLabel('删除');
  await tapLabel('删除');
  expect(names()).toEqual(['']);
});

test('added products can be taken out again, those of the plan can not', async () => {
  await begin();
  const visit = async () => {
    await tap('添加产品');
    await see('DD2027030122 项次：1');
  };
  await visit();
  await tapLabel('选择GD240220');
  await see('已添加的发货单产品不能取消');
  await tapLabel('选择GD240221');
  await tap('提交');
  await see('车型匹配度 90%');

  await visit();
  await tapLabel('选择GD240221');
  await see('数量:2');
  await pressBack();
  await see('车型匹配度 90%');

  await visit();
  await tapLabel('选择GD240221');
  await tap('提交');
  await see('车型匹配度 36%');
});

test('the vehicle of a saved plan is as large as the last page of vehicles says', async () => {
  await resume({ trunkId: 31, trunkType: '3.8米平板' });
  await see(/车型匹配度 [1-9]\d?%/);
});

test('lines join a plan of their own base, and those that name none any', () => {
  const [yongkang, tianjin, silent] = [{ baseName: '永康基地' }, { productBaseName: '天津基地' }, {}];
  expect(joinsBase([yongkang, silent], [silent, yongkang])).toBe(true);
  expect(joinsBase([tianjin], [yongkang])).toBe(false);
  expect(joinsBase([tianjin, yongkang], [silent])).toBe(false);
});

test('a new plan has room for one address, and stays at its base whatever the server says', () => {
  const bid = { address: null, convertBase: '永康基地' } as BidInfo;
  const plan = fromBidInfo(bid, { fromOrign: 'joinStoragePlan' });
  expect(plan).toMatchObject({ address: [{}], convertBase: { value: '' } });
});

test.each([
  ['of the customer gives way to that of the next one', '启明路 1 号', ['乙', '139', '江南路 2 号']],
  ['that came with the orders stays', '工地东门', ['甲', '138', '工地东门']],
])('a saved address %s', (_, street, goesTo) => {
  const customer = [{ customerName: '甲', telphone: '138', addressDetail: '启明路 1 号' }];
  const { address } = fromSaved({ customer, address: [{ linkman: '甲', telphone: '138', street }] }, []);
  const next = { customerName: '乙', telphone: '139', addressDetail: '江南路 2 号' };
  const [first] = withCustomer(address, next);
  expect([first!.linkman, first!.telphone, first!.street]).toEqual(goesTo);
});

test.each([
  { customer: [{ customerName: '甲' }], secondCustomer: '东门店/西门店' },
  { customer: [{ customerName: '甲' }, { customerName: '乙' }], secondCustomer: '/西门店' },
  { customer: [], customerName: '甲', secondCustomer: '东门店' },
])('second customers that came as a text alone are saved as they were', (plan) => {
  expect(toSaved(fromSaved(plan, []))).toMatchObject({ secondCustomer: plan.secondCustomer });
});

test('the columns of a line end before those of the maker', () => {
  const columns = ['花色', '操作', '编号'].map((value) => ({ value, filed: value }));
  expect(headerOf({ headerList: columns })).toEqual([{ headerName: '花色', field: '花色' }]);
  const [first] = columns;
  expect(headerOf({ headerList: [first!, { headerName: '发货数', field: '' }] })).toHaveLength(2);
});

test.each<[Vehicle, unknown, number]>([
  [{ carTheory: 10 }, 6.8, 68],
  [{ carTheory: 5 }, 6.8, 100],
  [{ carTheory: '0' }, 6.8, 0],
  [{}, '0.35', 35],
  [{ carTheory: 0 }, '0.35', 35],
  [{ carTheory: 10 }, '无', 0],
])('the vehicle %j holds %s m³ at %i per cent', (vehicle, volume, degree) => {
  expect(getMatchingDegree(vehicle, volume)).toBe(degree);
});
