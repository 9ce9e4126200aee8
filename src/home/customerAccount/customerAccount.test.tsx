import { screen } from '@testing-library/react';
import { getRecord, setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { see, seeNot, startApp, tap, tapLabel } from '../../../tests/app';
import { backend, requests } from '../../../tests/backend';

const sent = () => requests.filter(({ url }) => url.endsWith('/customerAccount/apply'));
test('a dealer applies for a customer account, and then has business managers', async () => {
  await setRecord('orderSysToken', { token: 'old', expiration: 1 });
  await startApp({ as: 'u2' });
  await tapLabel('申请客户账户');
  await tap('立即申请');
  await see(/必选/);
  expect(sent()).toEqual([]);

  await tap('我想看产品');
  await seeNot(/必选/);
  backend.faults.answer('/customerAccount/apply', refuse('您已提交过申请'));
  await tap('立即申请');
  await see('您已提交过申请');
  backend.faults.answer('/customerAccount/apply', new Response('', { status: 504 }));
  await tap('立即申请');
  await see(/网络中断/);
  await tap('立即申请');
  await see(/没有收到答复/);
  await tap('确定');
  await see('申请客户账户提交成功');
  await seeNot('我想看产品');
  await tap('确定');

  const request = sent().at(-1);
  expect(await request!.json()).toEqual({ checkType: '我想看产品' });
  expect(request!.headers.get('access_token')).toBe((await getRecord('orderSysToken'))!.token);

  await startApp();
  await tapLabel('业务经理');
  await see('13800000003');
});

test('guests and the staff are offered no account', async () => {
  await startApp({ as: 'u1' });
  await see(/^待审批 \d+$/);
  expect(screen.queryByLabelText('申请客户账户')).toBeNull();
});
