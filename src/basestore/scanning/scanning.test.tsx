import { act, cleanup, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import type { HQtrunkData, StockTypeSelection } from '@/stock/parts';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap, tapLabel, tapTwice, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { baseStoreUrls } from '../../../tests/stock';
import { attributeText, failGroups } from './submitReply';

const scan = (...codes: string[]) => type('请扫描条码...', codes.map((code) => `${code}\n`).join(''));

const hangzhou = { customer_type: 2, customer_name: '杭州经营部', dept_id: '103' };
const income = { classId: 0, typeName: '调拨收入', oper_type: '1', ...hangzhou } as const;

/** Opens the entry as the menu does, and confirms what it books the goods under. */
async function open(planInfo: StockTypeSelection = income, HQtrunkData?: HQtrunkData) {
  const urls = await baseStoreUrls();
  const truck = HQtrunkData && { ...HQtrunkData, subUrls: urls };
  const params = { urls, seltypeurl: backend.world.at('/basestore/entry'), planInfo, HQtrunkData: truck };
  await startApp({ as: 'u1', at: 'BaseStoreScan', params });
  if (!HQtrunkData) await tap('确定');
  await see(HQtrunkData ? '清除' : '完成');
}

/** Gives a price to one of the products, the newest first. */
async function price(which: number, text: string) {
  await tapLabel('编辑价格', which);
  await type('输入', text);
  await tap('确定');
  await seeNot('是否确定修改该产品出库单价');
}

const addPart = async () => {
  await tap('添加配件');
  const [first] = await screen.findAllByRole('checkbox');
  await act(async () => first!.click());
  await tapLabel('加');
  await tap('提交');
  await see('配件信息(共1条)');
};

test('goods go out for a price, then their parts, and refused ones come back with the reason', async () => {
  await open();
  await scan('M10010001', 'M10010002', 'M20019999', 'F10010001');
  await see('匹配成功/3');
  await addPart();
  await tap('完成');
  await see('请输入商品的出库单价！');
  await price(0, '0');
  await price(1, '12.');
  await tap('完成');
  expect(callsTo('saveInOut')).toEqual([]);
  await price(0, '8.5');

  backend.faults.answer('saveInOutRecordUrl', refuse('库存服务繁忙'));
  await tap('完成');
  await see('库存服务繁忙');
  await see('匹配成功/3');
  await tapTwice('完成');
  await see('提交结果');
  expect((await see(/^已提交成功/)).textContent).toBe('已提交成功2条，错误1条');
  expect(callsTo('saveInOut').map(({ url }) => /saveInOut\w+/.exec(url)![0])).toEqual([
    'saveInOutRecordUrl',
    'saveInOutRecordUrl',
    'saveInOutManualUrl',
  ]);
  const [, body, parts] = await bodiesTo('saveInOut');
  const booked = { operateId: '1', type: 1, incomeExpendDetail: '杭州经营部', incomeExpendDetailId: '103' };
  expect(body).toMatchObject({ ...booked, incomeExpendType: '调拨收入' });
  expect(body).not.toHaveProperty('operType');
  const goods = body.data.map(({ quantity, transferPrice, barcodeList }: Record<string, unknown>) => [
    quantity,
    transferPrice,
    (barcodeList as string[]).sort(),
  ]);
  expect(goods.sort()).toEqual([
    [1, '8.5', ['M20019999']],
    [2, '12', ['M10010001', 'M10010002']],
  ]);
  expect(parts).toMatchObject({ ...booked, data: [{ quantity: 2 }] });

  await see('条码已作废/1');
  await pressBack();
  await tap('重新录入');
  await see('匹配成功/1');
  // What could not be looked up waits for another try.
  await see('匹配失败/1');
  await seeNot('配件信息(共1条)');
});

test('each reason can be entered again by itself', async () => {
  await open();
  const reply = {
    okNum: 0,
    errNum: 3,
    errType: [
      { errDetail: '条码已作废', barcodeList: ['M10010001', 'M10010002'] },
      { errDetail: '条码已提交过', barcodeList: ['M10010003'] },
    ],
  };
  await scan('M10010001', 'M10010002', 'M10010003');
  await see('匹配成功/3');
  await price(0, '10');
  backend.faults.answer('saveInOutRecordUrl', replyWith(reply));
  await tap('完成');
  await see('条码已作废/2');
  await tap('重新录入');
  await seeNot('条码已提交过/2');
  await see('条码已作废/2');
  // The app is closed before he has decided about the others.
  cleanup();
  await open();
  await see('匹配成功/3');
});

test('goods and parts go out as what they are booked as at last', async () => {
  await open();
  await scan('M10010001');
  await see('匹配成功/1');
  await price(0, '10');
  await addPart();
  await tap('调拨收入');
  await tap('退换货');
  await tap('选择部门');
  await tap('宁波经营部');
  await tap('确定');
  await seeNot('更新价格');
  await tap('完成');
  await seeNot('配件信息(共1条)');
  const asked = callsTo('getBarcodeCentralInfoUrl').map(({ url }) => new URL(url).searchParams.get('deptId'));
  expect(asked).toEqual(['103', '104']);
  const [goods, parts] = await bodiesTo('saveInOut');
  const booked = { incomeExpendDetailId: '104', data: [{ incomeExpenditureMode: '退换货' }] };
  expect(goods).toMatchObject(booked);
  expect(goods.data).toMatchObject([{ transferPrice: '10' }]);
  expect(parts).toMatchObject(booked);
});

test('a failed part stays, and whoever scraps goods needs no department', async () => {
  await open({ classId: 0, typeName: '报废支出', oper_type: '12', customer_name: '运输损坏' });
  await addPart();
  await tap('完成');
  await see('暂无可提交的数据');
  await scan('M10010001');
  await see('匹配成功/1');
  await price(0, '10');
  backend.faults.answer('saveInOutManualUrl', refuse('库存不足'));
  await tap('完成');
  await tap(/^扫码数据已提交，配件提交失败：库存不足$/);
  await tap('确定');
  await see('匹配成功/0');
  await see('配件信息(共1条)');
  await tap('完成');
  await seeNot('配件信息(共1条)');
  expect(callsTo('saveInOutManualUrl')).toHaveLength(2);
  expect(callsTo('saveInOutRecordUrl')).toHaveLength(1);
});

describe('a headquarters train', () => {
  const train: HQtrunkData = {
    operate_id: '6',
    operate_name: '调拨支出',
    plate_number: '浙G12345',
    train_number: 'CC8100',
    dept: '103',
    dept_name: '杭州经营部',
    delivery_mode: '配送车',
    region: '江苏',
  };
  const sent = { train_number: 'CC8100', load_scan_type: 'APP总库装车', isCentral: 1, oper_type: '6' };

  test('is loaded for the prices of its region', async () => {
    await open(undefined, train);
    await scan('M10010001');
    await see('匹配成功/1');
    expect(callsTo('getBarcodeCentralInfoUrl')[0]!.url).toContain(`region=${encodeURIComponent('江苏')}`);
    await price(0, '10');
    await tap('扫码装车');
    await see('提交完成');
    const [{ data, ...body }] = await bodiesTo('load_save_url');
    expect(body).toMatchObject(sent);
    expect(data).toMatchObject([
      {
        product_code: 'PM1001',
        transfer_price: '10',
        amount: 1,
        delivery_mode: '配送车',
        detail: { scan: ['M10010001'] },
        owe_fee: '0',
      },
    ]);

    await tap('手输');
    const [first] = await screen.findAllByRole('checkbox');
    await act(async () => first!.click());
    await tap('装车');
    await see('提交成功');
    const [byHand] = await bodiesTo('load_manual_url');
    expect(byHand).toMatchObject(sent);
    const [row] = byHand.data;
    expect(row).toMatchObject({ amount: 1, is_door: 1, delivery_mode: '配送车' });
    expect(row.qc_price).toBe(row.price);
    for (const field of ['suit', 'specification', 'region_price']) expect(row).not.toHaveProperty(field);
  });

  test('is unloaded by barcode alone', async () => {
    await open(undefined, { ...train, unload: true });
    expect(screen.queryByText('手输')).toBeNull();
    await tap('调拨支出');
    expect(screen.queryByText('重置')).toBeNull();
    await scan('M10010001');
    await see('匹配成功/1');
    await price(0, '10');
    await tap('扫码卸车');
    await see('条码不在该车次上/1');
    expect(callsTo('unload_save_url')).toHaveLength(1);
  });
});

test('parts are chosen again as they were, and nobody leaves them unasked', async () => {
  await open();
  await addPart();
  await tap('添加配件(2)');
  await see('已选(1)');
  // One of them lies in the screen below.
  await waitFor(() => expect(screen.getAllByDisplayValue('2')).toHaveLength(2));
  await tap('提交');
  await seeNot('已选(1)');
  await see('添加配件(2)');
  expect(callsTo('dataType=doorPart')).toHaveLength(2);

  await pressBack();
  await tap('取消');
  await tap('手输');
  await pressBack();
  await tap('确定');
  await waitFor(() => expect(nav.current()).not.toBe('BaseStoreScan'));
});

test('without the kinds of business nothing can be booked', async () => {
  backend.faults.answer('/basestore/entry', refuse('服务器繁忙'));
  const urls = await baseStoreUrls();
  await startApp({
    as: 'u1',
    at: 'BaseStoreScan',
    params: { urls, seltypeurl: backend.world.at('/basestore/entry') },
  });
  await see('基地总库扫码');
  expect(await screen.findAllByText('服务器繁忙')).not.toEqual([]);
  expect(screen.queryByText('确定')).toBeNull();
});

test('refused barcodes are told by reason', () => {
  const errType = [
    { errDetail: '已入库', barcodeList: ['A1', 'A2', 'A1'], attribute: '古铜' },
    { errDetail: '不存在' },
    { errDetail: '已入库', barcodeList: ['A2', 'A3'] },
  ];
  expect(
    failGroups({ errType }).map(({ title, data }) => [title, data.map(({ barcode }) => barcode)]),
  ).toEqual([
    ['已入库', ['A1', 'A2', 'A3']],
    ['不存在', []],
  ]);
  expect(failGroups({})).toEqual([]);
});

test.each([
  ['{"huase":"古铜","guige":"2050×960"}', '古铜2050×960'],
  ['{"huase":null,"guige":"2050×960"}', '2050×960'],
  ['{古铜', '{古铜'],
  ['古铜左内开', '古铜左内开'],
  [960, '960'],
  [undefined, ''],
])('the attributes %j read "%s"', (attribute, text) => expect(attributeText(attribute)).toBe(text));
