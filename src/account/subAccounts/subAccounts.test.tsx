import { act, fireEvent, screen } from '@testing-library/react';
import { setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { dealerAccountUrls } from '../../../backend/account/dealerAccounts';
import { press, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';

const urls = () => dealerAccountUrls(backend.world);

test('the parent account comes with a fresh token in place of one that has expired', async () => {
  await setRecord('orderSysToken', { token: 'old', expiration: 1 });
  backend.faults.answer('/order/token', refuse('暂无权限'));
  await startApp({ as: 'u2', at: 'parentAccount', params: { url: urls().parentAccount } });
  await see('暂无权限');
  await tap('点击刷新');
  await see('杭州余杭旗舰店');
  const [request] = callsTo('/accounts/parent');
  expect(request!.url).toMatch(/\/parent\?page=1&pagesize=20$/);
  expect([request!.headers.get('access_token'), request!.headers.get('mark')]).toEqual([
    expect.stringMatching(/^order-u2/),
    'app',
  ]);
});

test('a sub-account is added, found, changed and deleted', async () => {
  await startApp({ as: 'u2', at: 'childAccount', params: { url: urls().childAccount } });
  await see('王店长');
  await tap('添加');
  const name = () => screen.getAllByPlaceholderText('必填')[0]!;
  const fill = (input: HTMLElement, value: string) =>
    act(async () => void fireEvent.change(input, { target: { value } }));
  await see('权限选择');
  await press('确认');
  await see('请输入客户姓名');
  await fill(name(), '赵会计');
  await fill(screen.getAllByPlaceholderText('必填')[1]!, '13700000001');
  await press('确认');
  await see('请选择客户权限');
  for (const right of ['下单', '查看余额', '下单']) await tap(right);
  await press('确认');
  await see('添加成功！');
  await see('赵会计');
  expect(await callsTo('/accounts/save')[0]!.json()).toEqual({
    customerName: '赵会计',
    telephone: '13700000001',
    customerRole: [{ id: 3, roleName: '查看余额' }],
  });

  const search = screen.getByPlaceholderText('姓名或电话');
  await fill(search, ' 13700000001 ');
  await act(async () => void fireEvent.keyDown(search, { key: 'Enter' }));
  await seeNot('王店长');
  await tap('修改');
  await screen.findByDisplayValue('赵会计');
  await fill(name(), '赵出纳');
  await press('确认');
  await see('修改成功');
  await see('赵出纳');
  await tap('删除');
  await tap('确定');
  await see('删除成功');
  await seeNot('赵出纳');
  await fill(search, '');
  await see('王店长');
});
