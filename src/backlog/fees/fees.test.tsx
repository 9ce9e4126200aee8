import { cleanup, screen } from '@testing-library/react';
import { failure } from '@/base/outcome';
import { setStorage } from '@/base/storage/store';
import { notCleared } from '@/base/tellRefusal';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, loseReplyTo } from '../../../tests/backend';
import type { JiyaFeeProduct } from './fees';
import { feeScans } from './feeScans';
import { getAllProducts } from './products';

const open = (as = 'u1') =>
  startApp({ as, at: 'JiyaFeeIndex', params: { url: 'http://localhost/demo/fees/entry' } });

test('an application takes scans and products of the stock-age table, each barcode once', async () => {
  await open();
  await tapLabel('添加');
  await press('提交');
  await see('请录入处理方案');
  await type('请输入处理方案', '清仓');
  await press('提交');
  await see('请录入产品信息');

  await tap('已添加0个产品');
  await type('请扫描条码...', 'M7000001\nZ9990001\n');
  await see('匹配成功/2');
  await tap('从库龄表添加');
  await tap('黑胡桃/左外开/2150×960');
  await see('已添加 (5)');
  // What was scanned goes along from either tab.
  await press('确定');
  await see('已添加7个产品');
  await press('提交');
  await see('提交成功');
  const [sent] = await bodiesTo('/fees/addApplication');
  const products: JiyaFeeProduct[] = sent.data.products;
  expect(products.map(({ num, selCodes }) => [num, selCodes?.length])).toEqual([
    [5, 5],
    [1, 1],
  ]);
  await see('清仓');

  // The next application begins with nothing of this one, and what is deleted there stays away.
  await tapLabel('添加');
  const scan = async (codes: string) => {
    await tap(/^已添加\d个产品$/);
    if (codes) await type('请扫描条码...', codes);
    await see('匹配成功/1');
    await press('完成');
    await see('已添加1个产品');
  };
  await scan('M7000002\n');
  await tap('删除');
  await see('已添加0个产品');
  await scan('Z9990002\n');
});

test('a chosen barcode that is no longer there goes nowhere', async () => {
  const reBack = jest.fn();
  const codeList = [{ code: 'A1' }];
  const params = { title: '', codeList, selCodes: [...codeList, { code: 'B2' }], reBack };
  await startApp({ as: 'u1', at: 'jiyaSelCode', params });
  await tap('确定');
  expect(reBack).toHaveBeenCalledWith(codeList);
});

test('scans of another user come into an application only if its own user wants them', async () => {
  await open();
  await tapLabel('添加');
  await tap('已添加0个产品');
  await type('请扫描条码...', 'M7000001\n');
  await see('匹配成功/1');
  await pressBack();
  await setStorage('feeScansOf', '13800000004');
  await tap('已添加0个产品');
  await see('还有1项商品未提交（账号13800000004），将计入本次操作，确定继续吗？');
  await tap('取消');
  await seeNot('扫描条码');
  await tap('已添加0个产品');
  await tap('确定');
  await see('匹配成功/1');
});

test('who takes over scans after a lost answer is asked before they go out again', async () => {
  const add = async () => {
    await tapLabel('添加');
    await type('请输入处理方案', '清仓');
    await tap('已添加0个产品');
  };
  const send = async () => {
    await see('匹配成功/1');
    await press('完成');
    await press('提交');
  };
  await open();
  await add();
  await type('请扫描条码...', 'M7000001\n');
  loseReplyTo('/fees/addApplication');
  await send();
  await see(/网络中断/);
  cleanup();

  await open('u3');
  await add();
  await tap('确定');
  await send();
  await see(/没有收到答复/);
  await tap('取消');
  expect(await bodiesTo('/fees/addApplication')).toHaveLength(1);
  await pressBack();
  await tap('确定');
  await seeNot('请输入处理方案');

  // Products of the stock-age table are others, and their success says nothing of the scans.
  await add();
  await tap('从库龄表添加');
  await tap('古铜/左外开/2150×960');
  await press('确定');
  await press('提交');
  await see('提交成功');
  await add();
  await send();
  await see(/没有收到答复/);
  await feeScans.cache.clear();
  cleanup();

  await open();
  await add();
  await type('请扫描条码...', 'M7000002\n');
  jest.spyOn(feeScans.cache, 'remove').mockResolvedValueOnce(failure(''));
  await send();
  await see(notCleared);
});

test('a refused appeal keeps its reason, and the reviewer decides on what he reads', async () => {
  await open();
  backend.faults.answer('/fees/addRepre', refuse('系统繁忙'));
  await tap('申述');
  await type('填写申诉原因', '产品已在途中');
  await tap('提交');
  await see('系统繁忙');
  expect(screen.getByDisplayValue('产品已在途中')).toBeTruthy();
  await tap('提交');
  await see('申诉成功');
  cleanup();

  await open('u4');
  await type('请输入搜索关键字', '转工程项目');
  await tapLabel('搜索');
  await tap('申述情况');
  await see('产品已在途中');
  await tap('不通过');
  await see('审核成功');
  await see('申诉未通过');
  expect(screen.queryByLabelText('添加')).toBeNull();
});

test.each([
  ['what both have goes out once', { pro_age_md5: 'a' }, [['1', '2', '3']]],
  [
    'another stock age is another product',
    { pro_age_md5: 'b' },
    [
      ['1', '2'],
      ['2', '3'],
    ],
  ],
  [
    'a scan without a key joins nothing',
    {},
    [
      ['1', '2'],
      ['2', '3'],
    ],
  ],
])('%s', (_, key, expected) => {
  const product = (codes: string[], more: JiyaFeeProduct) => ({
    num: codes.length,
    selCodes: codes.map((code) => ({ code })),
    ...more,
  });
  const all = getAllProducts([product(['1', '2'], { pro_age_md5: 'a' })], [product(['2', '3'], key)]);
  expect(all.map(({ selCodes }) => selCodes?.map(({ code }) => code))).toEqual(expected);
  expect(all.map(({ num }) => num)).toEqual(expected.map((codes) => codes.length));
});
