import { act, cleanup, screen } from '@testing-library/react';
import { clearuserInfo } from '@/base/net/session';
import { refuse } from '../../../backend/service';
import { see, startApp, tap, type } from '../../../tests/app';
import { backend } from '../../../tests/backend';

const open = (as: string) =>
  startApp({ as, at: 'kuaidi', params: { url: 'http://localhost/demo/platform/logistics' } });

const search = async (text: string) => {
  await type('请输入运单号', text);
  await act(async () => screen.getByLabelText('搜索').click());
};

test('a found shipment is remembered for the user who looked for it', async () => {
  await open('u1');
  await search('无此单号');
  await see('未查询到该运单');
  expect(screen.queryByText('点击刷新')).toBeNull();
  backend.faults.answer('/logistics', refuse('服务器繁忙'));
  await search(' ZL2027 ');
  await tap('点击刷新');
  await see(/已签收/);
  cleanup();
  await open('u1');
  await see('查询记录');
  expect(screen.queryByText('无此单号')).toBeNull();
  await tap('ZL2027');
  await see(/已签收/);

  await act(() => clearuserInfo());
  cleanup();
  await open('u2');
  await see('输入运单号，查询货物到了哪里');
});
