import { act, screen } from '@testing-library/react';
import { emitEvent, type AppEvents } from '@/base/events';
import { nav } from '@/base/nav/nav';
import { ownKey, setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';

const urls = () => ({
  tokenurl: 'http://localhost/demo/order/token',
  newUrl: 'http://localhost/demo/shipping/routes',
});

const open = (as = 'u1', params = {}) =>
  startApp({ as, at: 'FahuoIndex', params: { urls: urls(), ...params } });
const emit = <E extends keyof AppEvents>(event: E, payload: AppEvents[E]) =>
  act(async () => emitEvent(event as 'planPushClicked', payload as never));

test('the menu shows what waits, and follows it', async () => {
  await open('u1', { workflowUndoNum: 100 });
  await see('待审核(+3)');
  await see('99+');
  await see('资金审核');
  expect(callsTo('/getJidiDrop')).toHaveLength(1);

  backend.faults.answer('/queryJoinWaitCount', replyWith(0));
  await emit('refreshWaitCount', '1');
  await see('待审核(0)');
  backend.faults.answer('/queryJoinWaitCount', refuse('服务器繁忙'));
  await emit('refreshWaitCount', 1);
  await seeNot(/^待审核/);
  await emit('refreshWaitCount', 2);
  expect(callsTo('/queryJoinWaitCount')).toHaveLength(3);

  await emit('workFlowTodoNumRefresh', [{ templateId: 34, count: 7 }]);
  await see('7');
  await emit('workFlowTodoNumRefresh', []);
  await seeNot('7');
});

test('a dealer checks no money, and a failed table can be asked for again', async () => {
  backend.faults.answer('/shipping/routes', refuse('服务器繁忙'));
  await open('u2');
  await see('服务器繁忙');
  await tap('点击刷新');
  await see('发货计划单');
  expect(screen.queryByText('资金审核')).toBeNull();
});

describe('the notice of a plan', () => {
  test('opens that plan, also while the table is on its way', async () => {
    await open('u1', { label: 'confirmCar', id: 'jhd2' });
    await see('FH2027010101');
    await pressBack();
    await see('发货管理');
    await emit('planPushClicked', { id: 'jhd1', label: 'fahuoPlanList' });
    await see('FH2027010100');
  });

  test('brings the index first, where the user has that module', async () => {
    await startApp({ as: 'u1', at: 'WaybillList', params: { urls: urls() } });
    await emit('planPushClicked', { label: 'confirmCar', id: 'jhd1' });
    expect(nav.current()).toBe('WaybillList');
    await setRecord(await ownKey('maindata_vkq'), {
      function: [{ label: 'skfhjh', name: '发货', urls: urls() }],
    });
    await emit('planPushClicked', {});
    expect(nav.current()).toBe('WaybillList');
    await emit('planPushClicked', { id: 'jhd1' });
    await see('FH2027010100');
    await pressBack();
    await see('折价报废申请');
  });
});
