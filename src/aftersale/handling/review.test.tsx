import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { enterAfterSale } from '../../../tests/aftersale';
import { choose, press, see, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo } from '../../../tests/backend';
import type { SporadicCaseRow } from '../cases/records';

async function openReview(row: Partial<SporadicCaseRow>) {
  const urls = await enterAfterSale('u4');
  const callback = jest.fn();
  const rowData = { applyId: 'LX20270402', ...row };
  await startApp({
    as: 'u4',
    at: 'AfterSaleReview',
    params: { urls, rowData, applyId: rowData.applyId, callback },
  });
  return async (text = '提交') => {
    await press(text);
    await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
    const [{ data }] = await bodiesTo('/reviewOut');
    return data;
  };
}

test('a manager who agrees names the order, and one who does not need not', async () => {
  const send = await openReview({ checkAuth: 1 });
  await press('提交');
  await see('请选择订单');
  await tap('不同意');
  expect(await send()).toEqual({
    applyId: 'LX20270402',
    problemAndOrder: [{ order_info: [] }],
    handleCheckResult: '不同意',
  });
});

test('the cost begins with what the case has, and a list that failed is asked for again', async () => {
  backend.faults.answer('/salesFinanceUsers', refuse('服务器繁忙'));
  backend.faults.answer('/qualityClass', refuse('服务器繁忙'));
  const send = await openReview({
    checkAuth: '2',
    sellingExpenses: 200,
    problemAndOrderReview: ['外观问题-门扇-划伤'],
  });
  await see('服务器繁忙');
  await tapLabel('添加');
  await tapLabel('添加');
  await see('请选择第2个质量问题！');
  await tap('请选择质量问题');
  for (const name of ['功能问题', '锁具', '锁舌卡滞']) await tap(name);
  await tap('加载失败，点击重试');
  await choose('请选择销售财务审核人', '周海燕');
  expect(await send()).toEqual({
    applyId: 'LX20270402',
    sellingExpenses: '200',
    problemAndOrderReview: ['外观问题-门扇-划伤', '功能问题-锁具-锁舌卡滞'],
    salesFinanceCheckData: { checkUser: '周海燕' },
  });
});

test('the finance bears the cost in one of two ways, or says why not', async () => {
  const send = await openReview({ checkAuth: 3 });
  await tap('同意');
  await press('提交');
  await see('请选择费用承担方式');
  await tap('部门承担费用');
  await tap('不同意');
  expect(screen.queryByText('费用承担方式')).toBeNull();
  await press('提交');
  await see('请输入详细原因说明...');
  await type('请输入详细原因说明..', '凭证不全');
  expect(await send()).toEqual({ applyId: 'LX20270402', result: '不同意', checkRemark: '凭证不全' });
});

test('a case that waits for no review asks for nothing, and can be looked at', async () => {
  await openReview({ applyUser: '陈国强' });
  await see('审核');
  expect(screen.queryByText('提交')).toBeNull();
  await tap('详情');
  await see('陈国强');
  await see('销售财务审核费用');
});
