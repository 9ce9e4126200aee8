import { fireEvent, screen, waitFor } from '@testing-library/react';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { callsTo } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';

const open = async (params: object = {}) => {
  await startApp({ as: 'u1', at: 'StockListPage', params: { searchUrls: await stockUrls(), ...params } });
  await screen.findAllByText('更多');
};

/** What the lists have asked for, without the token. */
const sent = (endpoint: string) =>
  callsTo(endpoint).map(({ url }) =>
    decodeURIComponent(url.split(`${endpoint}/`)[1]!).replace(/\/token.*/, ''),
  );

test('each half of the stock has its own rows and filter; a search is for both', async () => {
  await open({ storageSum: 9 });
  const all = (await screen.findAllByText(/^总数:/)).map(({ textContent }) => textContent);
  await tap('只查看有库存的数据');
  await waitFor(() => expect(sent('get_storage_url')).toHaveLength(3));
  await scrollToEnd(0);
  await waitFor(() => expect(sent('get_storage_url')).toHaveLength(4));
  await tapLabel('搜索');
  await type('输入搜索条件', ' 古铜/左 ');
  await tap('搜索');
  await waitFor(() => expect(sent('get_storage_url')).toHaveLength(6));
  expect(sent('get_storage_url')).toEqual([
    'type/1/page/1/pagesize/10',
    'type/0/page/1/pagesize/10',
    'type/0/page/1/pagesize/10/havejiecun/1',
    'type/1/page/2/pagesize/10',
    'type/1/page/1/pagesize/10/string/古铜/左',
    'type/0/page/1/pagesize/10/havejiecun/1/string/古铜/左',
  ]);
  expect(callsTo('string').every(({ url }) => url.includes('%2F'))).toBe(true);
  expect(all).toEqual(['总数:239', expect.stringMatching(/^总数:\d+$/)]);
});

test.each([0, '0', ''])('isStorage %j shows the price differences, in large pages', async (isStorage) => {
  await open({ isStorage });
  await see('调拨价格差异');
  await see('全盘扫描');
  expect(screen.queryByText('只查看有库存的数据')).toBeNull();
  expect(sent('get_price_difference')).toEqual(['fast/1/page/1/pagesize/100', 'fast/0/page/1/pagesize/100']);
});

test('a tap anywhere on a product opens it, and another one folds it', async () => {
  await open();
  const [title] = screen.getAllByText(/×/);
  fireEvent.click(title!);
  await see(/^包装品牌/);
  fireEvent.click(title!);
  await seeNot(/^包装品牌/);
});
