import { act, screen, waitFor } from '@testing-library/react';
import { emitEvent, onEvent } from '@/base/events';
import { nav, topRoute } from '@/base/nav/nav';
import { getRecord, ownKey, setRecord, setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { shorten } from '../../../tests/shorten';
import { scan } from '../../../tests/stock';
import { logIn } from '../../../tests/systems';
import { ScanCache } from '../cache/ScanCache';

const seltypeurl = 'http://localhost/demo/stock/menu';

const open = (params: object = {}, as: string | undefined = 'u1') =>
  startApp({ as, at: 'invoicingMain', params: { seltypeurl, ...params } });

const greeting = '永康经营部-周敏,您好~！';

test('the server grants entries and the user sorts them; what is gone leaves his order', async () => {
  await setRecord('InvoicingSortMenu_u1' as 'InvoicingSortMenu', ['carInfo', 'storage', 'gone', 'discount']);
  await open({ models: ['storage', 'unknown', 'carInfo', 'saleDetail'] });
  await see(greeting);
  const tiles = screen.getAllByText(/^(库存|车辆档案|销售明细|模块排序|折价报废)$/);
  expect(tiles.map(({ textContent }) => textContent)).toEqual(['车辆档案', '库存', '销售明细', '模块排序']);
  expect(await getRecord(await ownKey('InvoicingSortMenu'))).toEqual([
    'carInfo',
    'storage',
    'saleDetail',
    'sortMenu',
  ]);
  await tap('模块排序');
  await tap('保存');
  await see('保存成功');
  await see(greeting);
});

test('the menu shows what was done last and how many applications wait', async () => {
  await open({ workflowUndoNum: 100 });
  await see('99+');
  await see('查看全部记录');
  expect(callsTo('get_usertracelist_url/topone/1/')).toHaveLength(1);
  await act(async () => emitEvent('workFlowTodoNumRefresh', [{ templateId: 48, count: 7 }]));
  await see('7');
  await act(async () => emitEvent('workFlowTodoNumRefresh', [{ templateId: 34, count: 3 }]));
  await seeNot('7');
  await tap('查看全部记录');
  await see('手动录入');
  await pressBack();
  await waitFor(() => expect(callsTo('get_usertracelist_url/topone/1/')).toHaveLength(2));
});

test('what needs the endpoint table fetches it on a tap; scanning goes without', async () => {
  const fail = () => backend.faults.answer('/stock/menu', refuse('服务器繁忙'));
  fail();
  await open();
  await see('服务器繁忙');
  fail();
  await tap('库存');
  await waitFor(() => expect(callsTo('/stock/menu')).toHaveLength(2));
  expect(nav.current()).toBe('invoicingMain');
  fail();
  await tap('扫码录入');
  await waitFor(() => expect(nav.current()).toBe('invoicingindex'));
  await pressBack();
  await tap('库存');
  await waitFor(() => expect(nav.current()).toBe('StockListPage'));
  expect(topRoute()!.params).toMatchObject({ urls: { query_url: expect.any(String) } });
});

test('without an answer the menu is as it was for this user, until there is one', async () => {
  const loseAnswer = () => backend.faults.answer('/stock/menu', new Response('', { status: 502 }));
  await open();
  await see(greeting);
  await pressBack();
  loseAnswer();
  await act(async () => nav.openModule('invoicingMain', { seltypeurl }));
  await see(greeting);
  await pressBack();

  await setStorage('uid', 'u2');
  loseAnswer();
  await act(async () => nav.openModule('invoicingMain', { seltypeurl }));
  await see('服务器无效响应');
  expect(screen.queryByText(greeting)).toBeNull();
});

test('a login brings the data of a menu that has none', async () => {
  backend.faults.answer('/stock/menu', refuse('服务器繁忙'));
  await open();
  await see('服务器繁忙');
  expect(screen.queryByText('查看全部记录')).toBeNull();
  await setStorage('token', 'guest');
  await tap('库存');
  await waitFor(() => expect(nav.current()).toBe('login'));
  await logIn();
  await act(async () => {
    const { callback } = topRoute()!.params as { callback(): void };
    callback();
  });
  await pressBack();
  await see(greeting);
  expect(nav.current()).toBe('invoicingMain');
});

describe('another department', () => {
  const choose = async () => {
    await tap(greeting);
    await tap('杭州经营部');
  };

  test('comes at once where nothing is scanned', async () => {
    const changed = jest.fn();
    const stop = onEvent('workFlowTodoChange', changed);
    await open();
    await see(greeting);
    await see('查看全部记录');
    await choose();
    await see('切换成功');
    await see('杭州经营部-周敏,您好~！');
    stop();
    expect(changed).toHaveBeenCalledWith(true);
    expect(await bodiesTo('refreshDept?')).toEqual([{ deptId: '103' }]);
    expect(callsTo('/stock/menu')).toHaveLength(1);
    expect(callsTo('get_usertracelist_url')).toHaveLength(2);
  });

  test('stays when a menu that was asked for before comes late', async () => {
    await open();
    await see(greeting);
    await pressBack();
    const before = await getRecord(await ownKey('InvoicingMenuData'));
    const restore = shorten(5000, 50);
    const release = backend.faults.hold('/stock/menu');
    await act(async () => nav.openModule('invoicingMain', { seltypeurl }));
    await see(greeting);
    restore();
    await choose();
    await see('切换成功');
    await act(async () => {
      release(replyWith(before));
      await new Promise((done) => setTimeout(done, 50));
    });
    await see('杭州经营部-周敏,您好~！');
  });

  test('costs the scans of this one, once the server has agreed', async () => {
    await logIn();
    await scan(['M10010001']);
    await open();
    await see(greeting);
    await choose();
    await see('存在历史扫码数据！');
    await tap('取消切换');
    expect(callsTo('refreshDept?')).toEqual([]);

    backend.faults.answer('refreshDept', refuse('没有权限'));
    await choose();
    await tap('清除后切换');
    await see('部门切换失败!没有权限');
    expect(await ScanCache.hasScanData()).toBe(true);

    await choose();
    await tap('清除后切换');
    await see('杭州经营部-周敏,您好~！');
    expect(await ScanCache.hasScanData()).toBe(false);
  });
});

test('the scan entry gets the kind of business that was chosen last, and works for the ordinary stock', async () => {
  await setRecord('jxc_typeSelected', { classId: 1, typeName: '销售支出', oper_type: '11' });
  await open();
  await see(greeting);
  await tap('扫码录入');
  await waitFor(() => expect(nav.current()).toBe('invoicingindex'));
  expect(topRoute()!.params).toMatchObject({
    classId: 1,
    typename: '销售支出',
    typeId: '11',
    seltypeurl,
    pricingMethods: ['樘', '平方'],
    mainData: { nickname: '周敏' },
  });
});
