import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { failure } from '@/base/outcome';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { choose, press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, loseReplyTo } from '../../../tests/backend';
import { getFormatParamString } from './getFormatParamString';
import type { BacklogProduct } from './handling';
import { deleteData, getData, handlingScans, insetInputData } from './products';

const open = (as = 'u1') =>
  startApp({
    as,
    at: 'applicationList',
    params: { urls: { newUrl: 'http://localhost/demo/handling/newUrl' } },
  });

const scan = (...codes: string[]) => type('请扫描条码...', codes.map((code) => `${code}\n`).join(''));

/** Types a price without leaving its field. */
async function price(product: string, amount: string) {
  await tapLabel(new RegExp(`^${product}销售单价`));
  const field = await screen.findByLabelText(`${product}销售单价`);
  await act(async () => void fireEvent.change(field, { target: { value: amount } }));
}

async function begin() {
  await open();
  await tapLabel('添加');
  await tap('请选择客户姓名');
  await tap('安国强');
  await type('请输入处理原因', '样品撤展');
  await tap('请选择审批人');
  await tap('孙丽');
}

afterEach(deleteData);

test('an application goes out with the typed prices, and takes its codes off the phone', async () => {
  await begin();
  await press('提交');
  await see('请选择产品');

  await tap('添加产品');
  // The first has a price of its own.
  await scan('M8010001', 'M8010002', 'M2000001', 'X1000001');
  await see('匹配成功/3');
  await see('匹配失败/1');
  await tap('完成');
  await see('请输入产品销售单价');
  await tapLabel('返回');
  await see('已添加2个产品,共计数量3');
  await press('提交');
  expect(await bodiesTo('/handling/addApply')).toEqual([]);

  await tap('已添加2个产品,共计数量3');
  await price('黑胡桃 右内开 2350×1200', '388.5');
  await tapLabel('返回');
  await see('已添加2个产品,共计数量3');
  backend.faults.answer('/handling/addApply', refuse('系统繁忙'));
  await press('提交');
  await see('系统繁忙');
  await press('提交');
  await see('提交成功');
  const [, { data }] = await bodiesTo('/handling/addApply');
  expect(data).toMatchObject({ customer_name: '安国强', customer_phone: '13900001000', sales_mode_id: 1 });
  expect(data.verify).toMatchObject({ auditor: '孙丽' });
  const sent = (data.sweep_code as BacklogProduct[]).map((one) => [one.number, String(one.sales_price)]);
  expect(sent.sort()).toEqual([
    [1, '388.5'],
    [2, '599'],
  ]);
  expect(await getData()).toMatchObject({ data: { codes: [], productsNum: 0 } });
  await see('样品撤展');
});

test('who goes on without codes that could not be looked up is asked, and finds them for the next application', async () => {
  await begin();
  await tap('添加产品');
  await scan('M8010001');
  await price('仿铜雕花 左外开 2150×960', '388');
  backend.faults.answer('/handling/sweepCodeInfo', new Response('<html>'));
  await scan('M2000001');
  await see('查询失败/1');
  await tap('完成');
  await see('还有1个条码查询失败，不会计入明细，确定完成吗？');
  await tap('确定');
  await seeNot('完成');
  await press('提交');
  await see('提交成功');
  expect(await handlingScans.cache.failed(-1)).toMatchObject({ data: [{ codes: ['M2000001'] }] });
});

test('products of an application that nobody answered go out again only if somebody wants them to', async () => {
  const addApplication = async (before = async () => {}) => {
    await tapLabel('添加');
    await before();
    await tap('请选择客户姓名');
    await tap('安国强');
    await type('请输入处理原因', '样品撤展');
    await tap('请选择审批人');
    await tap('孙丽');
    await press('提交');
  };
  await insetInputData([{ product_md5: 'a', num: 2 } as BacklogProduct]);
  await open();
  backend.faults.answer('/handling/addApply', new Response('<html>'));
  await addApplication();
  await see(/网络中断/);
  cleanup();

  // The products lie on the phone, for whoever uses it next.
  await open('u3');
  await addApplication(() => tap('确定'));
  await see(/没有收到答复/);
  await tap('取消');
  expect(await bodiesTo('/handling/addApply')).toHaveLength(1);

  await tap('清除');
  await tap('确定');
  await see('已添加 0 >');
  await insetInputData([{ product_md5: 'b', num: 1 } as BacklogProduct]);
  await pressBack();
  await tap('取消');
  await addApplication();
  await see('提交成功');
});

test('products of another user come into an application only if its own user wants them', async () => {
  await setStorage('handlingProductsOf', '13800000004');
  await insetInputData([{ product_md5: 'a', num: 2 } as BacklogProduct]);
  await open();
  await tapLabel('添加');
  await see('还有2项商品未提交（账号13800000004），将计入本次操作，确定继续吗？');
  await tap('取消');
  await seeNot('添加申请');
  await tapLabel('添加');
  await tap('确定');
  await see('已添加1个产品,共计数量2');
  await pressBack();
  await tap('取消');
  await seeNot('添加申请');
  await tapLabel('添加');
  await see('已添加1个产品,共计数量2');
});

test('what is scanned before the back key is in the form, and what the panel says goes with the products', async () => {
  await begin();
  await tap('添加产品');
  await scan('M2000001');
  await see('匹配成功/1');
  await pressBack();
  await see('存在已选产品数据，是否清除？');
  await tap('取消');
  await tap('已添加1个产品,共计数量1');

  await tap('积压处理申请');
  await type('输入备注信息（选填）', '尽快');
  await press('确定');
  await tapLabel('返回');
  await see('已添加1个产品,共计数量1');
  expect(screen.queryByDisplayValue('尽快')).toBeNull();

  await tap('已添加1个产品,共计数量1');
  await price('黑胡桃 右内开 2350×1200', '400');
  await tap('积压处理申请');
  await type('输入备注信息（选填）', '尽快');
  await press('确定');
  await tap('完成');
  await see('添加申请');
  expect(await screen.findByDisplayValue('尽快')).toBeTruthy();
  await see('孙丽');
});

test('what was picked by hand outlasts a search, a look at the scans and a full phone', async () => {
  await begin();
  await tap('添加产品');
  await tap('手输');
  await press('提交');
  await see('请选择产品');
  await tap('防盗门一厂', 0);
  await press('提交');
  await see('请输入产品销售单价');
  await price('古铜2150×960', '450');

  await tap('扫码');
  await scan('M1000001');
  await price('红檀木纹 左内开 2350×1200', '388');
  await tap('完成');
  await see('有未提交的内容，确定离开吗？');
  await tap('取消');
  await tap('手输');
  await type('搜索关键字...', '左内开');
  await tapLabel('搜索');
  await seeNot(/右外开/);
  await tap('防盗门一厂', 0);
  await price('仿铜雕花2050×960', '300');
  await see('已选(2)');
  jest.spyOn(SqlCache.prototype, 'together').mockResolvedValueOnce(failure('存储空间不足'));
  await press('提交');
  await see('存储空间不足');
  await press('提交');
  await see('已添加3个产品,共计数量3');
});

test('who rejects an application names nobody, and who passes it names the next one', async () => {
  await open('u4');
  const review = async (result: string) => {
    await tap('审核', 0);
    await tap(result);
    await press('提交');
    await see('请输入批复意见');
    await type('请输入批复意见（ 必填 ）', '已核对');
    await press('提交');
  };
  await review('同意');
  await see('请选择区域经理审批人员');
  await tapLabel('返回');
  await tap('确定');
  await review('不同意');
  expect(await bodiesTo('/handling/verifyApply')).toMatchObject([
    { data: { id: 1025, result: '1', reply: '已核对', next_auditor_id: null, next_auditor: null } },
  ]);
});

test('a review that nobody answered decides nothing at the next step, which ends the application', async () => {
  await open('u4');
  const fillIn = async () => {
    await tap('审核', 0);
    await tap('同意');
    await type('请输入批复意见（ 必填 ）', '已核对');
  };
  await fillIn();
  await choose('请选择区域经理审批人员', '孙丽');
  loseReplyTo('/handling/verifyApply');
  await press('提交');
  await see(/网络中断/);
  await press('提交');
  await see(/没有收到答复/);
  await tap('确定');
  await see('单据状态已变更，请刷新后重试');
  await pressBack();
  await tap('确定');

  await fillIn();
  await see('区域经理审批');
  await press('提交');
  await seeNot('区域经理审批');
  await waitFor(() => expect(screen.getAllByText('已通过')).toHaveLength(5));
});

test.each<[string, BacklogProduct, string, string]>([
  [
    'all that it has',
    {
      dangci: '甲级',
      menshan: '单扇',
      kuanghou: '1.2',
      qianbanhou: '0.6',
      houbanhou: '0.8',
      guige: '2050×960',
    },
    '甲级—单扇—1.2*0.6*0.8—2050×960',
    '暂无信息',
  ],
  ['no gaps', { dangci: '甲级', guige: '2050×960', kaixiang: '左外开' }, '甲级**—2050×960', '左外开'],
  ['something else', { qita: '定制门' }, '', '定制门'],
])('a line of attributes has %s', (_, product, specification, frame) => {
  expect(
    getFormatParamString(product, 'dangci', ['menshan', 'kuanghou', 'qianbanhou', 'houbanhou', 'guige']),
  ).toBe(specification);
  expect(getFormatParamString(product, 'menkuang', ['huase', 'zhusuo', 'kaixiang'])).toBe(frame);
});
