import { act, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { getAsyncStorage } from '@/base/storage/store';
import { urls } from '@/showcase/waybills/urls';
import { refuse } from '../../../backend/service';
import { addScreens, logInAs, press, pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { shorten } from '../../../tests/shorten';
import { PressText } from '../press/PressText';
import { ListScreen } from './ListScreen';

interface Waybill {
  code: string;
  state: string;
}

/** Signs for waybills in the list itself. */
class Arrivals extends ListScreen<Waybill> {
  list = this.paged({ load: (page) => this.api.get('waybills', page) });
  renderRow = ({ code, state }: Waybill) => (
    <PressText onPress={() => this.sign(code)}>{code + state}</PressText>
  );

  protected override navBar = () => ({ rightButtonTitle: '备注', onRightButtonPress: this.remark });

  private remark = () =>
    void this.askForm({
      title: '签收备注',
      start: { remark: '' },
      rows: () => [{ kind: 'text', title: '说明', field: 'remark', hint: '请输入说明' }],
      send: ({ remark }) => this.api.post('sign', { code: 'YD20240301', remark }),
      done: '签收成功',
    });

  private sign = (code: string) =>
    this.run({ send: () => this.api.post('sign', { code }), done: '签收成功', then: this.refreshData });
}

declare module '@/base/nav/routes' {
  interface Routes {
    arrivals: { urls: typeof urls };
  }
}

addScreens({ arrivals: Arrivals });

const lost = /网络中断/;
const again = /没有收到答复/;
const first = 'YD20240301运输中';
const signed = 'YD20240301已签收';

const openArrivals = async () => {
  await startApp({ as: 'u1', at: 'arrivals', params: { urls } });
  await see(first);
};

test('a list shows what has become of a call that nobody answered; then nobody needs to be asked', async () => {
  await openArrivals();
  loseReplyTo('/sign');
  await tap(first);
  await see(lost);
  await see(signed);
  await tap('YD20240302运输中');
  await see('签收成功');
  expect(screen.queryByText(again)).toBeNull();
});

test('a list shows what somebody else has done first, once the server refuses the same', async () => {
  await openArrivals();
  backend.faults.answer('/sign', refuse('运单已签收'));
  backend.faults.answer('/waybills', replyWith([{ code: 'YD20240301', state: '已签收' }]));
  await tap(first);
  await see('运单已签收');
  await see(signed);
});

test('so does the list behind, when it is in front again; the screen itself asks before it sends once more', async () => {
  await startApp({ as: 'u1', at: 'waybillList', params: { urls } });
  await tap('YD20240301');
  const sign = async () => {
    await press('签收');
  };
  await sign();
  loseReplyTo('/sign');
  await tap('确定');
  await see(lost);
  await sign();
  await see(again);
  await tap('取消');
  expect(callsTo('/sign')).toHaveLength(1);
  expect(callsTo('/waybills')).toHaveLength(1);
  await pressBack();
  await waitFor(() => expect(callsTo('/waybills')).toHaveLength(2));
  expect(callsTo('/sign')).toHaveLength(1);
});

test('what he has typed in a dialog is not sent twice unasked, though the list below it is new', async () => {
  await openArrivals();
  await tap('备注');
  await type('请输入说明', '少一把锁');
  loseReplyTo('/sign');
  await tap('确定');
  await see(lost);
  await see(signed);
  await tap('确定');
  await see(again);
  await tap('取消');
  await tap('取消');
  await seeNot('签收备注');

  // By now he has seen the list.
  await tap('备注');
  await type('请输入说明', '少一把锁');
  await tap('确定');
  await see('签收成功');
  expect(callsTo('/sign')).toHaveLength(2);
});

test('nobody waits for minutes: after a while he may go, and what he sent counts as unanswered', async () => {
  const restore = shorten(20_000, 100);
  await openArrivals();
  const release = backend.faults.hold('/sign');
  await tap(first);
  await see('加载中..');
  await pressBack();
  expect(nav.current()).toBe('arrivals');
  await act(() => new Promise((done) => void setTimeout(done, 150)));
  await pressBack();
  await see(lost);
  await seeNot(first);
  release();
  restore();
});

test('rows that could not be loaded again stay, and the success keeps its word', async () => {
  await openArrivals();
  backend.faults.answer('/waybills', refuse('系统维护中'));
  await tap(first);
  await see('系统维护中');
  await see('签收成功');
  await see(first);
  await tap('点击刷新');
  await see(signed);
  await seeNot('系统维护中');
});

describe('whose login has ended', () => {
  /** The phone learns of it from the answer to what it sends. */
  const sendInVain = async () => {
    await openArrivals();
    backend.world.logout((await getAsyncStorage('token'))!);
    await tap(first);
    await see('新用户请选择验证码登录');
  };

  test('gets a new one over the screen, and nothing goes out before', async () => {
    await sendInVain();
    await pressBack();
    await seeNot('新用户请选择验证码登录');
    await tap(first);
    await see('新用户请选择验证码登录');
    expect(callsTo('/sign')).toHaveLength(1);
    await logInAs('13800000001');
    await see(first);
    expect(callsTo('/sign')).toHaveLength(1);
    await tap(first);
    await see(signed);
  });

  test('finds a dialog as he left it, and not in front of the login', async () => {
    await openArrivals();
    await tap('备注');
    await type('请输入说明', '少一把锁');
    backend.world.logout((await getAsyncStorage('token'))!);
    await tap('确定');
    await see('新用户请选择验证码登录');
    await seeNot('签收备注');
    await logInAs('13800000001');
    await see('签收备注');
    await tap('确定');
    await see('签收成功');
    expect((await bodiesTo('/sign')).at(-1)).toMatchObject({ remark: '少一把锁' });
  });

  test('finds nothing of it where somebody else logs in', async () => {
    await sendInVain();
    await logInAs('13800000002');
    await waitFor(() => expect(nav.current()).toBe('tabmain'));
  });
});
