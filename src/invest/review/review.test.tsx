import { act, fireEvent, screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { enterInvest } from '../../../tests/invest';
import type { InvestRole } from '../records';
import { stepFor } from './reviewed';

const remarkHint = '(选填)请输入会签意见';

test.each<[unknown, InvestRole | undefined, string | undefined]>([
  [0, 'manager', '审核'],
  ['0', 'insideUser', '修改'],
  [0, 'salesFinance', undefined],
  [0, 'outsideUser', undefined],
  [1, 'manager', undefined],
  ['', 'manager', undefined],
  [null, 'insideUser', undefined],
])('in state %p the role %s can do: %s', (state, role, step) =>
  expect(stepFor({ state: state as string }, 'manager', role)).toBe(step),
);

const review = async (position: number) => {
  const buttons = await screen.findAllByText('审核');
  await act(async () => void fireEvent.click(buttons[position]!));
};

test('a review that failed stays with its record, and no other one begins with it', async () => {
  const params = await enterInvest('signups', 'u4', 'manager');
  await startApp({ as: 'u4', at: 'MyInvestSignInfo', params });
  await review(0);
  await tap('确定');
  await see('请选择审核结果');
  await tap('审核不通过');
  await type(remarkHint, '门头太小');
  backend.faults.answer('/signups/check', refuse('系统繁忙'));
  await tap('确定');
  await see('审核失败！系统繁忙');
  await tap('取消');

  await review(1);
  expect((await screen.findByPlaceholderText<HTMLInputElement>(remarkHint)).value).toBe('');
  await tap('确定');
  expect(callsTo('/signups/check?')).toHaveLength(1);
  await tap('审核通过');
  await tap('确定');
  await seeNot('审核通过');

  await review(0);
  await tap('确定');
  await see('门头太小');
  await seeNot('审核不通过');
  expect((await bodiesTo('/signups/check?')).map(({ data }) => data)).toEqual([
    { signUpId: 5046, state: 2, reply: '门头太小' },
    { signUpId: 5045, state: 1 },
    { signUpId: 5046, state: 2, reply: '门头太小' },
  ]);
});

test('a detail that fails to load keeps its row, until a review has made that old', async () => {
  const params = await enterInvest('funds', 'u4', 'standardCheckUser');
  const down = () => backend.faults.answer('/funds/detail', refuse('系统繁忙'));
  down();
  await startApp({ as: 'u4', at: 'InvestBrundApplyList', params });
  await tap('7044', 0);
  await see('系统繁忙');
  await see('流程');

  down();
  await tap('审核');
  await tap('审核不通过');
  await type(remarkHint, '缺少签字');
  await tap('确定');
  await seeNot('流程');
  await tap('点击刷新');
  await see('品推规范性');
  expect(screen.getAllByText('未通过').length).toBeGreaterThan(0);
  expect(await bodiesTo('/funds/check?')).toEqual([
    { data: { applyId: 7044, state: 2, standardCheckRemark: '缺少签字' } },
  ]);
  await tapLabel('返回');
  await see('缺少签字');
});

test('a record that is gone leads back', async () => {
  const params = await enterInvest('funds', 'u4', 'standardCheckUser');
  await startApp({ as: 'u4', at: 'InvestBrundApplyList', params });
  backend.faults.answer('/funds/detail', replyWith(null));
  await tap('7044', 0);
  await see('该记录不存在或已被删除');
  await tap('返回');
  await seeNot('该记录不存在或已被删除');
  await see('7044');
});

test('who gets a copy finds the records, and nothing to do', async () => {
  const params = await enterInvest('signups', 'u3', 'salesFinance');
  await startApp({ as: 'u3', at: 'MyInvestSignInfo', params });
  await see(/13900010000/);
  expect(callsTo('/signups/observerList')).toHaveLength(1);
  expect(screen.queryByText('修改')).toBeNull();
  expect(screen.queryByText('审核')).toBeNull();
});
