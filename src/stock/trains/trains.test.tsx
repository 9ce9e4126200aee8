import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { ScreenProps } from '@/base/nav/routes';
import { refuse } from '../../../backend/service';
import { addScreens, pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { stockMenu } from '../../../tests/stock';
import type { HQtrunkData, TrainRecord } from '../types';
import { enterStore } from '../store';
import type { EntruckChoiceParams } from './EntruckChoice';
import { unloadProblem } from './EntruckDetail';

const first = '计划单号:JH3000';

async function open(store = 'stock') {
  enterStore(store);
  const mainData = await stockMenu();
  const { suburl: urls, subitem: typeData } = mainData;
  await startApp({
    as: 'u1',
    at: 'entrucklist',
    params: { searchUrls: urls, urls, mainData, typeData, seltypeurl: 'menu', pageLabel: 'trains' },
  });
  await screen.findAllByText(first);
}

afterEach(() => enterStore('stock'));

const tick = (which: number) =>
  act(async () => void fireEvent.click(screen.getAllByRole('checkbox')[which]!));

test('picked trains are completed together, and stay picked where that is refused', async () => {
  await open();
  await tick(0);
  await tick(1);
  backend.faults.answer('set_train_url', refuse('服务器繁忙'));
  await tap('完成装车(2)');
  await see('服务器繁忙');
  await tap('完成装车(2)');
  await see('装车成功');
  await seeNot(/^完成装车/);
  const [, { opertype, data }] = await bodiesTo('set_train_url');
  expect([opertype, ...data.map((train: HQtrunkData) => [train.plan_number, train.state])]).toEqual([
    ...['over', ['JH3000', 2], ['JH3001', 2]],
  ]);
  // It has left the trains that are being loaded, and come to the complete ones.
  await waitFor(() => expect(screen.getAllByText(first)).toHaveLength(2));
  expect(screen.getAllByText('组别：一组').length).toBeGreaterThan(0);
});

test('a train that is completed keeps what somebody else has changed meanwhile', async () => {
  await open();
  await tick(0);
  const [train] = backend.world.shelf<TrainRecord[]>('trains', () => []);
  Object.assign(train!, { plan_number: 'JH9999', dept: '104' });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000);
  await tap('完成装车(1)');
  await see('装车成功');
  clock.mockRestore();
  expect(train).toMatchObject({ plan_number: 'JH9999', dept: '104', state: 2 });
});

test('a ticked train that a newer vehicle has pushed to the next page is completed as well', async () => {
  await open();
  const boxes = screen.getAllByRole('checkbox');
  await tick(0);
  await tick(boxes.length - 1);
  const trains = backend.world.shelf<TrainRecord[]>('trains', () => []);
  trains.unshift({ ...trains[0]!, id: '99', train_number: 'CC9999', plate_number: '浙G99999' });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000);
  await tap('完成装车(2)');
  await see('装车成功');
  clock.mockRestore();
  expect((await bodiesTo('set_train_url'))[0].data).toHaveLength(2);
});

test('the group of a train is the same in every tab, and is kept when the train is changed', async () => {
  await open();
  await tap('选择', 0);
  await tap('二组');
  await see('修改成功');
  expect(screen.getAllByText('二组')).toHaveLength(2);
  await tap('编辑', 1);
  await see('修改车次');
  await tap('确定');
  await waitFor(() => expect(callsTo('set_train_url')).toHaveLength(1));
  const [{ opertype, data }] = await bodiesTo('set_train_url');
  expect(opertype).toBe('update');
  expect(data).toMatchObject([
    { train_number: 'CC8101', plan_number: 'JH3001', group_type: '二组', route_plan: '永康—温州' },
  ]);
});

test('a new vehicle goes to the department of its plan, which must be the one in sight', async () => {
  await open();
  await tap('添加车辆', 0);
  await tap('确定');
  await see('请选择车辆');
  await tap('请选择车辆');
  await tap('浙G12361');
  await see('配送车-4.2米厢车-李建国-浙G12361');
  await tap('确定');
  await see('计划单号为空或计划单号无效！');

  await type('搜索计划单编号...', 'JH4001\n');
  await see('金华经营部');
  await type('搜索计划单编号...', 'JH4002');
  await tap('确定');
  await see('计划单号为空或计划单号无效！');
  expect(callsTo('set_train_url')).toEqual([]);
  await type('搜索计划单编号...', 'JH4002\n');
  await see('宁波经营部');

  backend.faults.answer('set_train_url', refuse('车辆已停用'));
  await tap('确定');
  await see('车辆已停用');
  await tap('确定');
  await see('新增成功');
  const [, { opertype, data }] = await bodiesTo('set_train_url');
  expect(opertype).toBe('add');
  expect(data).toMatchObject({
    plate_number: '浙G12361',
    shift_schedule: '',
    send_mode: '库房',
    operate_id: '6',
    plan_number: 'JH4002',
    dept: '104',
    dept_name: '宁波经营部',
    customer_name: '',
    delivery_mode: '配送车',
    delivery_type: '整车',
    delivery_detail: '送货上门',
    urgency: '一般',
    route_plan: '永康—金华—杭州',
    group_type: '',
  });
  expect(await screen.findAllByText('计划单号:JH4002')).toHaveLength(2);
});

test('going back asks once the user has chosen how urgent a train is, not where that came by itself', async () => {
  await open();
  await tap('添加车辆', 0);
  await see('紧急程度');
  await pressBack();
  await seeNot('紧急程度');
  await tap('编辑', 0);
  await tap('特急');
  await pressBack();
  await see('有未提交的内容，确定离开吗？');
});

test('what a vehicle offers no delivery for is sent without one', async () => {
  await open();
  await tap('添加车辆', 0);
  await see('紧急程度');
  backend.faults.answer(
    'getVehicleArchive',
    replyWith({ list: [{ vehicleInformation: '浙g1', vehicleType: '外协车' }], total: 1 }),
  );
  await tap('新增车辆');
  await tap('外协车');
  await type('请输入车牌信息', '浙G88888');
  await tap('提交');
  await see('外协车-浙G88888');
  expect(screen.queryByText('配送类型')).toBeNull();
  await type('搜索计划单编号...', 'JH4001\n');
  await see('选择部门');
  await tap('二组');
  await tap('二组');
  await tap('确定');
  await see('新增成功');
  const [{ data }] = await bodiesTo('set_train_url');
  expect(data).toMatchObject({
    delivery_mode: '外协车',
    delivery_type: '',
    delivery_detail: '',
    route_plan: '',
    group_type: '',
  });
});

test.each([
  ['', '请输入卸车数量！'],
  ['1.5', '卸车数量请输入整数！'],
  ['-1', '卸车数量请输入整数！'],
  ['0', '卸车数量必须大于0'],
  ['4', '卸车数量不能超过手输最大数量'],
  ['3', false],
])('of 3 pieces "%s" are taken off: %s', (amount, problem) =>
  expect(unloadProblem(amount, '3')).toBe(problem),
);

test.each<[where: string, fail: () => void, told: string | RegExp, places: number]>([
  [
    'the train does not load again',
    () => backend.faults.answer('trainDetail', refuse('网络超时')),
    '网络超时',
    3,
  ],
  // The tabs load again once they are seen.
  ['nobody answers', () => loseReplyTo('unload_manual_url'), /网络中断/, 1],
])('pieces that were entered by hand come off once, also where %s', async (_, fail, told, places) => {
  await open();
  await tap(first, 0);
  await tap('手动卸车');
  fail();
  fireEvent.change(screen.getByLabelText('卸车数量'), { target: { value: '3' } });
  await tap('确定');
  await see(told);
  await seeNot('手动卸车');
  expect(await bodiesTo('unload_manual_url')).toMatchObject([{ train_number: 'CC8100', amount: 3 }]);
  // So many are left on the vehicle, here and in the tabs below.
  await waitFor(() => expect(screen.getAllByText(/车次:1\s+数量:9/)).toHaveLength(places));
});

test('a second press takes nothing more off, where the first one had no answer', async () => {
  await open();
  await tap(first, 0);
  await tap('手动卸车');
  loseReplyTo('unload_manual_url');
  await tap('确定');
  await see(/手输:\s2/);
  await seeNot('卸车数量:');
  await see('手动卸车');
});

describe('a train is scanned', () => {
  const opened = jest.fn();
  const Stub = ({ params }: ScreenProps) => {
    opened(params);
    return null;
  };
  beforeEach(() => opened.mockClear());

  test.each([
    ['stock', 'invoicingindex', '装车', false, { seltypeurl: 'menu' }],
    ['basestore', 'BaseStoreScan', '扫码卸车', true, { pageLabel: 'trains' }],
  ])('in the %s', async (store, route, button, unload, more) => {
    addScreens({ [route]: Stub });
    await open(store);
    await tap(button, 0);
    await waitFor(() => expect(opened).toHaveBeenCalled());
    expect(opened.mock.lastCall[0]).toMatchObject({
      ...more,
      HQtrunkData: { train_number: 'CC8100', unload, subUrls: { load_save_url: expect.any(String) } },
    });
    expect(new URL(callsTo('get_train_url')[0]!.url).searchParams.get('isCentral')).toBe(
      store === 'stock' ? '0' : '1',
    );
  });
});

test('another train takes the place of the present one, once the user agrees where scans are left', async () => {
  const { suburl: subUrls } = await stockMenu();
  const params: EntruckChoiceParams = {
    HQtrunkData: { subUrls },
    dataCount: 2,
    clear: jest.fn((done) => done?.()),
    submit: jest.fn(),
    callback: jest.fn(),
  };
  await startApp({ as: 'u1', at: 'entruckChoice', params });
  await tap('浙G12346');
  await tap('CC8102');
  await tap('取消');
  expect(params.callback).not.toHaveBeenCalled();
  await tap('清除');
  await tap('确定');
  await seeNot('未提交 2');
  await tap('CC8102');
  await waitFor(() => expect(params.callback).toHaveBeenCalledTimes(1));
  expect(params.callback).toHaveBeenCalledWith(expect.objectContaining({ plan_number: 'JH3002' }));
});
