import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import type { StockMainData, StockTypeSelection } from '../types';
import { StockTypeTools } from './StockTypeTools';
import { humpToUnderlineDeep } from './typeData';

const address = 'http://localhost/demo/stock/menu';

async function login(index: number) {
  const person = backend.world.people[index]!;
  await setStorage('token', backend.world.login(person));
  await setStorage('uid', person.uid);
}
beforeEach(() => login(0));

const names = (data: { listdata?: { classtype: string }[] }) =>
  data.listdata?.map(({ classtype }) => classtype);

test('the ordinary stock takes its kinds of business from the menu, and else income and expense from the server', async () => {
  const reply = await backend.app.fetch(new Request(`${address}/token/u1.1`));
  const mainData: StockMainData = (await reply.json()).data;
  const tools = new StockTypeTools('stock');
  const params = { mainData, classId: 1, typename: '销售支出', typeId: '11' };
  const data = await tools.getTypeData(address, params, true);
  expect(callsTo('/stock/menu')).toEqual([]);
  expect(names(data)).toEqual(['收支', '销售', '盘点']);
  expect(data).toMatchObject({
    typedata: { classId: 1, typeName: '销售支出', oper_type: '11' },
    pricingMethods: ['樘', '平方'],
    inOutTypeData: { classId: 0, typeName: '调拨支出', oper_type: '6' },
    saleOutTypeData: { classId: 1 },
    nickname: '周敏',
  });
  // Kinds of another department.
  expect((await tools.getTypeData(address, { ...params, typeId: '99' }, false)).typedata).toEqual({
    classId: 0,
  });

  const fetched = await tools.getTypeData(address, null, true, { parentUrls: { query_url: 'a', own: 'b' } });
  expect(names(fetched)).toEqual(['收支']);
  expect(fetched.listdata![0]!.deliveryMethod![0]).toMatchObject({
    method_name: '配送车',
    car_number_must: ['6', '7'],
  });
  expect(fetched.listdata![0]).toMatchObject({
    car_number_add: ['是', '否', '无'],
    scrapExpensesDrop: expect.any(Array),
  });
  expect(fetched.suburl).toMatchObject({ query_url: mainData.suburl!.query_url, own: 'b' });
  expect(fetched.saleOutTypeData).toBeUndefined();
});

test('the base general store asks once for each login', async () => {
  const tools = new StockTypeTools('basestore');
  const load = (options = {}) => tools.getTypeData(address, null, false, options);
  await load();
  expect((await load()).nickname).toBe('周敏');
  expect(callsTo('/stock/menu')).toHaveLength(1);
  expect((await new StockTypeTools('stock').getTypeData(address, null, false)).nickname).toBe('周敏');
  expect(callsTo('/stock/menu')).toHaveLength(2);

  await login(1);
  expect((await load()).nickname).toBe('陈国强');
  await load({ isMainInit: true });
  expect(callsTo('/stock/menu')).toHaveLength(4);
});

test.each(['stock', 'basestore'] as const)(
  'without a network %s has the kinds that came last',
  async (store) => {
    await setStorage('uid', 'u1');
    const tools = new StockTypeTools(store);
    const options = { isMainInit: true };
    await tools.getTypeData(address, null, false, options);
    backend.faults.answer('/stock/menu', new Response('', { status: 502 }));
    const last = await tools.getTypeData(address, null, false, options);
    expect(names(last)).toEqual(['收支']);
    expect(last.suburl).toMatchObject({ query_url: expect.any(String) });
  },
);

test.each([
  [refuse('服务器繁忙'), '服务器繁忙'],
  [replyWith(null), '未获取到收支类型数据'],
])('kinds of business that do not come are told and not kept', async (answer, msg) => {
  backend.faults.answer('/stock/menu', answer);
  const tools = new StockTypeTools('basestore');
  expect(await tools.getTypeData(address, null, false)).toEqual({ code: -1, msg });
  expect(await tools.getTypeData(address, null, false)).toMatchObject({ nickname: '周敏' });
});

describe('what was chosen last', () => {
  const choice: StockTypeSelection = {
    classId: 0,
    typeName: '调拨支出',
    oper_type: '6',
    customer_name: '义乌经营部',
    planNumber: 'P1',
    delivery_mode: '配送车',
    route_plan: '永康-义乌',
    car_number_add: '否',
    vehicle: '浙G12345',
    car_number: 3,
  };
  const rows = { vehicle: { vehicle: '浙G12345' }, route_plan: { planRoute: '永康-义乌' } };
  const delivery = { delivery_mode: '配送车', route_plan: '永康-义乌' };
  const trip = { car_number_add: '否', vehicle: '浙G12345', car_number: 3 };

  test.each([
    ['any delivery', {}, undefined, { ...delivery, ...trip }, rows],
    ['the same one', {}, '配送车', { ...delivery, ...trip }, rows],
    ['another one', {}, '自提车', {}, {}],
    ['a trip that is over', { car_number_add: '是' }, undefined, delivery, { route_plan: rows.route_plan }],
  ])('comes back for %s', async (_, changes, mode, historyType, historyTempObj) => {
    const tools = new StockTypeTools('stock');
    await tools.storeSelection({ ...choice, ...changes }, rows);
    expect(await tools.getHistorySelectType(mode)).toEqual({ historyType, historyTempObj });
    expect(await tools.lastType()).toEqual({ classId: '', typename: '调拨支出', typeId: '6' });
    expect(await new StockTypeTools('basestore').lastType()).toMatchObject({ typename: '' });
    await login(1);
    expect(await tools.getHistorySelectType(mode)).toEqual({ historyType: {}, historyTempObj: {} });
  });
});

test('keys are converted below lists and above what is kept', () => {
  expect(
    humpToUnderlineDeep(
      {
        methodName: 'a',
        keptList: [{ innerKey: 1 }],
        someList: [{ innerKey: 1 }, null, 2],
        aRecord: { innerKey: 1 },
      },
      ['keptList'],
    ),
  ).toEqual({
    method_name: 'a',
    keptList: [{ innerKey: 1 }],
    some_list: [{ inner_key: 1 }, null, 2],
    a_record: { innerKey: 1 },
  });
});
