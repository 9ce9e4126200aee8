import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { getAsyncStorage } from '@/base/storage/store';
import {
  logInAs,
  press,
  pressBack,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  tapTwice,
  type,
} from '../../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../../tests/backend';

const scan = (...codes: string[]) => type('请扫描条码...', codes.map((code) => `${code}\n`).join(''));

async function newApplication() {
  await startApp({ as: 'u1', at: 'InvoicingDiscountList', params: {} });
  await tapLabel('添加');
  await see('折价报废明细');
}

/** What is scanned, by the products of the form. */
const quantities = () =>
  screen.queryAllByText('折价报废数量：').map((label) => label.nextSibling?.textContent);

const loss = async (amount: string) => see(amount);

test('each scanned door comes into the form once, also while its product is still being looked up', async () => {
  await newApplication();
  await tap('扫码录入');
  await scan('ZA10010001', 'ZA10010002', 'ZC10020001');
  await see('990.00');
  const release = backend.faults.hold('/scanProduct');
  await scan('ZC10020002');
  await see('查询中 1');
  await tap('完成');
  release();
  await seeNot('完成');
  await waitFor(() => expect(quantities()).toEqual(['2', '2']));
  await loss('2010.00');

  // The screen has forgotten them, the form has not.
  await tap('扫码录入');
  await see('产品信息(0)');
  await scan('ZA10010001', 'ZB10010003');
  await see('产品信息(2)');
  await tap('完成');
  await see('已经扫描过');
  expect(quantities()).toEqual(['2', '2', '1']);
  await loss('2505.00');
  await tapTwice('删除');
  expect(quantities()).toEqual(['2', '2']);
});

test('a door that was scanned after the login had ended is looked up after the next one', async () => {
  await newApplication();
  await tap('扫码录入');
  await see('产品信息(0)');
  backend.world.logout((await getAsyncStorage('token'))!);
  await scan('ZA10010001');
  await see('新用户请选择验证码登录');
  await pressBack();
  await press('完成');
  await logInAs('13800000001');
  await see('产品信息(1)');
});

test('a code without a usable product is told and not kept, and a failed lookup can be tried again', async () => {
  await newApplication();
  await tap('扫码录入');
  await scan('X10010001');
  await see('匹配失败查无产品信息！');
  await scan('N10010001');
  await waitFor(() => expect(callsTo('/scanProduct')).toHaveLength(2));
  backend.faults.answer('/scanProduct', new Response('<html>'));
  await scan('ZA10010001');
  await see('查询失败 1，点击重试');
  await scan('ZC10020001');
  await see('产品信息(1)');
  await tap('完成');
  await see('还有1个条码查询失败，不会计入明细，确定完成吗？');
  await tap('取消');
  await tapLabel('返回');
  await see('有未提交的内容，确定离开吗？');
  await tap('取消');
  await tap('查询失败 1，点击重试');
  await see('495.00');
  await tapLabel('录入');
  await scan('ZA10010001', 'ZC10020001');
  await see('产品信息(0)');
  await tap('完成');
  await see('暂无可提交的数据');
});

test('scans of the last month go before anything is handed over', async () => {
  await newApplication();
  await tap('扫码录入');
  await scan('ZA10010001');
  await see('产品信息(1)');
  const cache = new SqlCache({ name: 'invoicingDiscountScan', version: '1.1', tables: {} });
  await cache.run('UPDATE invoicingDiscountScan SET time = 0');
  await scan('ZC10020001');
  await waitFor(() => expect(screen.getAllByText('510.00')).toHaveLength(1));
  await tap('完成');
  await tap('确定清除');
  await seeNot('495.00');
  await see('510.00');
  await press('完成');
  await waitFor(() => expect(quantities()).toEqual(['1']));
});

test('a stored application comes back with its lines, and goes out whole with what follows from a change', async () => {
  await startApp({ as: 'u1', at: 'InvoicingDiscountList', params: {} });
  await see('待我审核');
  await tap('修改', 0);
  await see('保存');
  const lines = quantities().length;
  const before = screen.getByPlaceholderText('请输入处理收入') as HTMLInputElement;
  expect(before.value).toBe('300');
  await tap('手动填写');
  await tapLabel('选择', 0);
  // The form below has its own button in the same place.
  await tapTwice('保存');
  await waitFor(() => expect(quantities()).toHaveLength(lines + 1));
  expect(callsTo('/modifyForm')).toHaveLength(0);
  await act(async () => void fireEvent.change(before, { target: { value: '99.5' } }));
  await press('保存');
  await see('发起流程');
  const [{ form }] = await bodiesTo('/modifyForm');
  const { data } = form.applyDetail;
  expect(data).toHaveLength(lines + 1);
  expect(data.at(-1)).toMatchObject({ dataId: 'MA1001', balance: expect.anything(), amount: '495.00' });
  const cost = data.reduce((total: number, { amount }: { amount: string }) => total + Number(amount), 0);
  expect(form.handlerLoss).toBe((cost - 99.5).toFixed(2));
});

test('an application without goods is not saved', async () => {
  await newApplication();
  await press('保存');
  await see('请完善报废明细！');
  expect(callsTo('/saveForm')).toHaveLength(0);
});
