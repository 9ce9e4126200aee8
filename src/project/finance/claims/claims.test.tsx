import { act, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../../backend/service';
import { press, see, seeNot, tap, tapLabel, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../../tests/backend';
import { openFinance } from '../../../../tests/finance';
import { emptyItem, stepsFor } from './claim';

const submit = () => press('提交');

const choose = async (row: string, option: string) => {
  await tap(row);
  const item = await screen.findByRole('menuitem', { name: option });
  await act(async () => item.click());
};

const fillIn = async (amount: string, principal: string) => {
  await type('费用实际产生人姓名或工号', principal);
  await choose('报销主体', '他人报销');
  await choose('一级部门', '工程部');
  for (const [index, value] of [amount, '0', amount].entries()) {
    const inputs = screen.getAllByPlaceholderText('请输入数字').slice(-3);
    inputs[index]!.setAttribute('placeholder', 'this one');
    await type('this one', value);
    inputs[index]!.setAttribute('placeholder', '请输入数字');
  }
  await choose('费用类别', '差旅费');
  await choose('收款方式', '支付宝');
  await type('请输入支付宝，微信或银行卡号', '13800000001');
  await type('请输入费用明细描述', '高铁 & 打车');
};

test.each([
  [
    ['2121.76', '1866.39', '1011.85'],
    [1, 4],
  ],
  [
    ['2121.76', '1866.39', '1011.86'],
    [1, 3, 4],
  ],
  [
    ['', '5,000.01'],
    [1, 3, 4],
  ],
])('a claim of %p goes through the steps %p', (amounts, ids) => {
  const steps = [1, 3, 4].map((process_id) => ({ process_id }));
  const items = amounts.map((amount) => ({ ...emptyItem, amount }));
  expect(stepsFor(items, steps).map(({ process_id }) => process_id)).toEqual(ids);
});

test('a claim of two items goes out as it is shown, and the next begins with the same approvers', async () => {
  await openFinance('reimbursement');
  await see('费用明细(1)');
  expect(screen.queryByLabelText('删除')).toBeNull();
  await fillIn('3000', '周敏');
  await tap('增加报销明细');
  await see('费用明细(2)');
  await fillIn('2000.01', '刘芳');
  await tapLabel('删除', 0);
  await seeNot('费用明细(2)');
  expect(screen.getByPlaceholderText<HTMLInputElement>('费用实际产生人姓名或工号').value).toBe('刘芳');

  await submit();
  await see('请填写实际报销人姓名');
  await choose('报销主体', '本人报销');
  await submit();
  // One for each step, and what he is told.
  await waitFor(() => expect(screen.getAllByText('请选择审批人')).toHaveLength(5));
  expect(screen.queryByText('一级主管')).toBeNull();
  for (const step of ['工程项目管理部科长', '部门经理', '部门财务', '出纳室']) {
    await tap(step);
    await tap('刘芳(工程)');
    await see(step);
  }
  backend.faults.answer('submitApply', refuse('预算不足'));
  await submit();
  await see('预算不足');
  await submit();
  await see('提交成功');
  const [, { data }] = await bodiesTo('submitApply');
  expect(data.apply_info).toEqual([
    {
      principal: '刘芳',
      apply_main_body: '本人报销',
      firstDept: '工程部',
      costType: '差旅费',
      amount: '2000.01',
      have_ticket_amount: '0',
      not_ticket_amount: '2000.01',
      receiptMethod: '支付宝',
      receiptAccount: '13800000001',
      chargeDetails: '高铁 & 打车',
      picVouchers: [],
    },
  ]);
  expect(data.process.map((one: any) => [one.process_id, one.approver_id])).toEqual([
    ...[
      [1, 2],
      [2, 2],
      [4, 2],
      [5, 2],
    ],
  ]);
  await waitFor(() => expect(screen.getAllByText('审批人：刘芳(工程)')).toHaveLength(4));
  await submit();
  await see('请录入完整信息');
  expect(callsTo('submitApply')).toHaveLength(2);
});
