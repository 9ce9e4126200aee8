import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, loseReplyTo } from '../../../tests/backend';
import { enterInvest } from '../../../tests/invest';
import { ProductChoice, sumsOf } from './products';

const door = { productType: '甲级防盗门' };

test.each([
  ['3', '12.5', '10', ['37.50', '3.75', '33.75']],
  ['1', '20.15', 30, ['20.15', '6.05', '14.10']],
  ['2', '10', '无', ['20.00', '0.00', '20.00']],
])('%s at %s with %s percent come to %p', (amount, unitPrice, percent, expected) => {
  const products = new ProductChoice();
  products.toggle(door);
  products.edit(door, { amount, unitPrice });
  const { total, subsidy, toPay } = sumsOf(products.priced, percent);
  expect([total, subsidy, toPay]).toEqual(expected);
});

test('an emptied quantity takes its amount along, and the next tick counts one', () => {
  const products = new ProductChoice();
  products.toggle(door);
  products.edit(door, { amount: '3', unitPrice: '100' });
  products.edit(door, { amount: '' });
  expect(products.missing).toBe('请选择代理产品数量');
  expect(sumsOf(products.priced, 10)).toMatchObject({ total: '0.00', subsidy: '0.00' });
  products.toggle(door);
  products.toggle(door);
  expect(products.priced).toEqual([{ ...door, amount: '1', unitPrice: '100', totalPrice: '100.00' }]);
});

test('a change loses a withdrawn model, a lost answer shows in the detail, and all else goes back as it came', async () => {
  const params = await enterInvest('signups', 'u1', 'insideUser');
  await startApp({ as: 'u1', at: 'MyInvestSignInfo', params });
  await tap(/13900010001/);
  await see('铜艺对开门');
  await press('修改');
  const [model] = (await screen.findAllByText('铜艺对开门')).slice(-1);
  await act(async () => void fireEvent.click(model!));
  const [price] = (await screen.findAllByLabelText('甲级防盗门单价')).slice(-1);
  await act(async () => void fireEvent.change(price!, { target: { value: '100.5' } }));
  backend.faults.answer('/signups/update', refuse('系统繁忙'));
  await press('提交');
  await see('系统繁忙');
  loseReplyTo('/signups/update');
  await press('提交');
  await see(/网络中断/);
  const [, { data }] = await bodiesTo('/signups/update');
  expect(data).toMatchObject({
    signUpId: 5045,
    createUser: '周敏',
    doorheadSubsidyObj: { name: '旗舰门头', value: '30' },
    productFormList: [{ ...door, amount: '4', unitPrice: '100.5', totalPrice: '402.00' }],
    subsidyMoney: '120.60',
  });
  await tapLabel('返回');
  await tap('确定');
  await see('120.60');
  await waitFor(() => seeNot('铜艺对开门'));
});

test('from a change the way to the list is the way back', async () => {
  const params = await enterInvest('signups', 'u1', 'insideUser');
  await startApp({ as: 'u1', at: 'MyInvestSignInfo', params });
  await tap(/13900010001/);
  await press('修改');
  await type('请输入客户姓名', '马春花');
  const [button] = screen.getAllByText('我的报名').slice(-1);
  await act(async () => void fireEvent.click(button!));
  await see('有未提交的内容，确定离开吗？');
  await tap('确定');
  await seeNot('铜艺对开门');
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual([
    'tabmain',
    'MyInvestSignInfo',
  ]);
});

test('where the people failed to load, their row loads them again', async () => {
  const params = await enterInvest('signups', 'u1', 'insideUser');
  backend.faults.answer('/invest/authUser', refuse('系统繁忙'));
  await startApp({ as: 'u1', at: 'InvestSignup', params });
  await tap('加载失败，点击重试', 0);
  await tap('请选择大区主管');
  await tap('孙丽');
  await seeNot('请选择大区主管');
});
