import { fireEvent, screen, waitFor } from '@testing-library/react';
import { see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { sharing } from './HistoryTable';

const url = 'http://localhost/demo/stock/positions';
const open = () => startApp({ as: 'u2', at: 'storeMngIndex', params: { url } });

/** What the positions were narrowed to, call by call. */
const narrowed = () =>
  callsTo('/getlistInfo/').map(({ url: address }) =>
    decodeURIComponent(address.split('/getlistInfo/')[1]!).replace(/\/?page\/1\/pagesize.*/, ''),
  );

test('a state narrows at once, a text when it is wanted, and an emptied one ends its search', async () => {
  await open();
  await see('全部状态');
  await tapLabel('搜索');
  await type('搜索关键字 ...', ' 陈国强 ');
  await tapLabel('搜索');
  await waitFor(() => expect(narrowed()).toHaveLength(2));
  await tap('全部状态');
  fireEvent.click(await screen.findByRole('menuitem', { name: '即将到期' }));
  await waitFor(() => expect(narrowed()).toHaveLength(3));
  await type('搜索关键字 ...', '');
  await waitFor(() => expect(narrowed()).toHaveLength(4));
  expect(narrowed()).toEqual(['', 'searchkey/陈国强', 'searchkey/陈国强/state/即将到期', 'state/即将到期']);
});

test('what lies on a position shows only where room is used, its history always', async () => {
  const positions = [
    { storeId: 'A1', userName: '空', usablearea: '0.00', balances: 0, orderNum: '0' },
    { storeId: 'A2', userName: '满', usablearea: '35' },
  ];
  backend.faults.answer('/getlistInfo/', replyWith({ list: positions, count: 2 }));
  await open();
  await see('空');
  expect(screen.getAllByText('结存量')[0]!.parentElement!.textContent).toBe('结存量 无');
  expect(screen.getAllByText('订单量')[0]!.parentElement!.textContent).toBe('订单量 0');
  fireEvent.click(screen.getAllByText('结存明细')[0]!);
  await see('暂无数据！');
  await tap('结存明细');
  await waitFor(() => expect(callsTo('getBalanceList/storeId/A2/')).toHaveLength(1));
  await see('结存量:2');
});

test('the history has the columns that the server names', async () => {
  await open();
  await tap('专属仓位历史使用情况');
  await see('专属仓位历史使用情况（月度）');
  await see('2026-12');
  await seeNot('加载中...');
});

const columns = (count: number) => Array.from({ length: count }, (_, index) => ({ field: `f${index}` }));

test.each([
  ['no header', undefined, 1],
  ['three columns', columns(3), 3],
  ['more than the screen has room for', columns(8), 5],
  ['groups', [{ children: columns(1) }, { children: columns(3) }], 4],
  ['groups without columns', [{ children: [] }, { children: [] }], 2],
  ['groups behind a plain column', [{ field: 'a' }, { children: columns(4) }], 2],
])('%s: so many share the screen', (_, header, count) => expect(sharing(header)).toBe(count));
